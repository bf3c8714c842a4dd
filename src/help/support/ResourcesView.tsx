import { useQuery } from '@apollo/client/react';
import { useNavigation } from '@react-navigation/native';
import { StyleSheet, View } from 'react-native';

import { track } from '@/app/tracking';
import { HeadingText } from '@/design/text';
import { TextLink } from '@/design/TextLink';
import { useTheme } from '@/design/theme';
import { BorderRadii, FontSizes } from '@/design/tokens';
import { useTranslation } from '@/localisation';

import { openHelpFolder } from '../openHelpFolder';
import { helpQueryContext } from '../helpQueryContext';
import { ContentOrEmergencyNotice } from '../ContentOrEmergencyNotice';
import { GET_HELP_RESOURCES } from './documents';

/** Links to help that is available to everyone, such as charities. */
export const ResourcesView = ({ countryCode }: { countryCode: string | undefined }) => {
  const { t } = useTranslation('help');
  const { colors, typography } = useTheme();
  const navigation = useNavigation();
  const queryResult = useQuery(GET_HELP_RESOURCES, { context: helpQueryContext });
  const folders = (queryResult.data?.helpContentResourceRoot ?? []).filter((folder) => folder !== null);

  const open = (id: string, title: string) => {
    track('help_landing_resource_clicked', { resourceId: id, resourceTitle: title, countryCode });
    openHelpFolder(navigation, { id, title });
  };

  return (
    <View style={[styles.box, { borderColor: colors.border.secondary }]}>
      <HeadingText
        align="center"
        sizes={[FontSizes.fontSize16]}
        style={styles.heading}
        weight={typography.fontWeights.bold}
      >
        {t('help_resources.header')}
      </HeadingText>
      <ContentOrEmergencyNotice queryResult={queryResult} hasData={folders.length > 0}>
        <View style={styles.links}>
          {folders.map(({ id, title }) => (
            <TextLink
              color={colors.text.primary}
              key={id}
              onPress={() => open(id, title ?? '')}
              sizes={[FontSizes.fontSize16]}
            >
              {title}
            </TextLink>
          ))}
        </View>
      </ContentOrEmergencyNotice>
    </View>
  );
};

const styles = StyleSheet.create({
  box: {
    marginVertical: 40,
    borderWidth: 1,
    borderRadius: BorderRadii.radius20,
    paddingVertical: 40,
    paddingHorizontal: 24,
  },
  heading: { marginBottom: 34 },
  links: { flexDirection: 'row', flexWrap: 'wrap', justifyContent: 'center', gap: 34 },
});
