import { useQuery } from '@apollo/client/react';
import { type RouteProp, useNavigation, useRoute } from '@react-navigation/native';
import { StyleSheet, View } from 'react-native';

import { formWidthStyle } from '@/design/ContentContainer';
import { Close } from '@/design/icons';
import { IconButton } from '@/design/pressables';
import { HeadingText } from '@/design/text';
import { useTheme } from '@/design/theme';
import { FontSizes } from '@/design/tokens';
import { TransparentModal } from '@/design/TransparentModal';
import { useTranslation } from '@/localisation';

import { helpQueryContext } from '../helpQueryContext';
import type { HelpFullScreenParamList } from '../routes';
import { ContentOrEmergencyNotice } from '../ContentOrEmergencyNotice';
import { ContactNumbers } from './ContactNumbers';
import { GET_COUNTRY_CONTACT } from './documents';
import { getContactNumbers } from './useSupportServices';

export const HelpEapServiceContacts = () => {
  const { t } = useTranslation('help');
  const { colors, typography } = useTheme();
  const navigation = useNavigation();
  const { params } = useRoute<RouteProp<HelpFullScreenParamList, 'HelpEapServiceContacts'>>();
  const { serviceId, serviceName, userCurrentLocation: countryCode } = params;
  const queryResult = useQuery(GET_COUNTRY_CONTACT, { context: helpQueryContext });
  const numbers = getContactNumbers(queryResult.data?.helpCountryContact);
  const title = t('eap_service.contact_drawer.title');

  return (
    <TransparentModal accessibilityLabel={title} noPadding>
      <View style={[formWidthStyle, styles.sheet]}>
        <View style={styles.header}>
          <HeadingText
            accessibilityAutoFocus
            sizes={[FontSizes.fontSize20]}
            style={styles.title}
            weight={typography.fontWeights.semiBold}
          >
            {title}
          </HeadingText>
          <IconButton
            accessibilityLabel={t('eap_service.contact_drawer.cancel_button.a11y_label')}
            onPress={() => navigation.isFocused() && navigation.goBack()}
            style={styles.close}
          >
            <Close height={16} primaryColor={colors.text.primary} width={16} />
          </IconButton>
        </View>
        <ContentOrEmergencyNotice queryResult={queryResult} hasData={Boolean(numbers?.length)}>
          {numbers && <ContactNumbers numbers={numbers} service={{ serviceId, serviceName, countryCode }} />}
        </ContentOrEmergencyNotice>
      </View>
    </TransparentModal>
  );
};

const styles = StyleSheet.create({
  sheet: { padding: 20 },
  header: { flexDirection: 'row', alignItems: 'center', justifyContent: 'space-between', marginBottom: 20 },
  title: { flexShrink: 1 },
  close: { marginRight: -10 },
});
