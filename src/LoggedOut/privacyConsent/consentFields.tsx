import { StyleSheet, View } from 'react-native';

import { Checkbox } from '@/Common/forms';
import { BodyText } from '@/design/text';
import { styled } from '@/design/theme';
import { useTranslation } from '@/localisation';

export const FIELD_PRIVACY_CONSENT = 'explicitPrivacyConsentGiven';
export const FIELD_STORING_DATA_EEA = 'explicitEEADataStorageConsentGiven';
export const FIELD_MARKETING = 'marketingOptIn';
/** This consent has no checkbox. The user gives it together with the privacy consent. */
export const FIELD_HEALTH_DATA_CONSENT = 'explicitHealthDataConsentGiven';

/** Values of the consent form. The keys match the names of the server's fields. */
export interface ConsentValues {
  [FIELD_PRIVACY_CONSENT]: boolean;
  [FIELD_STORING_DATA_EEA]: boolean;
  [FIELD_MARKETING]: boolean;
  [FIELD_HEALTH_DATA_CONSENT]: boolean;
}

export const INITIAL_CONSENTS: ConsentValues = {
  [FIELD_PRIVACY_CONSENT]: false,
  [FIELD_STORING_DATA_EEA]: false,
  [FIELD_MARKETING]: false,
  [FIELD_HEALTH_DATA_CONSENT]: true,
};

interface Props {
  agreed: boolean;
  onCheckboxChange: () => void;
}

const createCheckbox = (
  name: 'health_data_consent_checkbox' | 'storing_data_eea_checkbox' | 'marketing_checkbox',
  testID: string,
) =>
  function ConsentCheckbox({ agreed, onCheckboxChange }: Props) {
    const { t } = useTranslation('logged_out');
    const label = t(`create_account.sign_up.privacy_consent.${name}.label`);

    return (
      <Checkbox
        accessibilityLabel={label}
        checked={agreed}
        label={
          <BodyText sizes={[14]} style={styles.label}>
            {label}
          </BodyText>
        }
        onPress={onCheckboxChange}
        testID={testID}
      />
    );
  };

export const ExplicitPrivacyConsentCheckbox = createCheckbox(
  'health_data_consent_checkbox',
  'explicit-privacy-consent-checkbox',
);
export const AgreeToStoringDataInEEA = createCheckbox('storing_data_eea_checkbox', 'storing-data-in-eea-checkbox');
export const OptInToMarketingEmails = createCheckbox('marketing_checkbox', 'marketing-opt-in-checkbox');

export const ExplicitPrivacyConsentInformation = () => {
  const { t } = useTranslation('logged_out');

  return (
    <View style={styles.information}>
      <BodyText sizes={[16]}>{t('create_account.sign_up.privacy_consent.point_1')}</BodyText>
      <BodyText sizes={[16]}>{t('create_account.sign_up.privacy_consent.point_2')}</BodyText>
    </View>
  );
};

export const CheckboxesWrapper = styled.View`
  width: 100%;
  padding-left: 24px;
`;

const styles = StyleSheet.create({
  label: { flexShrink: 1 },
  information: { gap: 12, marginBottom: 12 },
});
