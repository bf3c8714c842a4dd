import { useNavigation } from '@react-navigation/native';
import { StyleSheet, View } from 'react-native';

import { logException } from '@/app/logging';
import { openUrl } from '@/app/navigation/openUrl';
import { BodyText } from '@/design/text';
import { TextLink } from '@/design/TextLink';
import { useTheme } from '@/design/theme';
import { FontSizes } from '@/design/tokens';
import { Trans, useTranslation } from '@/localisation';

import { type DisclaimerSection, DISCLAIMERS } from './disclaimers';

type Link = NonNullable<DisclaimerSection['link']>;

const DisclaimerLink = ({ url, textKey }: Link) => {
  const { t } = useTranslation('assistant');
  const navigation = useNavigation();
  const { colors, typography } = useTheme();

  const open = () => {
    if (navigation.canGoBack()) navigation.goBack();
    openUrl(url).catch(logException);
  };

  return (
    <TextLink
      color={colors.text.primary}
      onPress={open}
      sizes={[FontSizes.fontSize14]}
      weight={typography.fontWeights.semiBold}
    >
      {t(textKey)}
    </TextLink>
  );
};

interface Props {
  disclaimers?: readonly DisclaimerSection[];
}

export const QiroDisclaimer = ({ disclaimers = DISCLAIMERS }: Props) => {
  const { border, text } = useTheme().colors;

  return (
    <View>
      {disclaimers.map(({ key, Icon, textKey, link }, index) => (
        <View
          key={key}
          style={[
            styles.row,
            index > 0 && styles.afterAnother,
            index < disclaimers.length - 1 && [styles.beforeAnother, { borderColor: border.secondary }],
          ]}
        >
          <Icon height={16} primaryColor={text.primary} style={styles.icon} width={16} />
          <BodyText color={text.primary} sizes={[FontSizes.fontSize14]} style={styles.text}>
            <Trans
              components={link ? { [link.marker]: <DisclaimerLink {...link} /> } : {}}
              i18nKey={`assistant:${textKey}`}
            />
          </BodyText>
        </View>
      ))}
    </View>
  );
};

const styles = StyleSheet.create({
  row: { flexDirection: 'row', gap: 8 },
  afterAnother: { paddingTop: 16 },
  beforeAnother: { paddingBottom: 16, borderBottomWidth: 1 },
  icon: { marginTop: 2 },
  text: { flex: 1 },
});
