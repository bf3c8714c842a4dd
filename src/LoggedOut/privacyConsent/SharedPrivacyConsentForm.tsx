import { useNavigation } from '@react-navigation/native';
import { type FormikHelpers, useFormik } from 'formik';
import { useRef } from 'react';
import { StyleSheet, type Text } from 'react-native';

import { useAssignFocus } from '@/design/accessibility';
import { Button } from '@/design/Button';
import { FieldError } from '@/design/FieldError';
import { useRespondToMinDimension } from '@/design/responsive';
import { BodyText } from '@/design/text';
import { useTheme } from '@/design/theme';
import { useTranslation } from '@/localisation';

import { AuthWrapperContent } from '../frame';
import {
  AgreeToStoringDataInEEA,
  CheckboxesWrapper,
  type ConsentValues,
  ExplicitPrivacyConsentCheckbox,
  ExplicitPrivacyConsentInformation,
  FIELD_MARKETING,
  FIELD_PRIVACY_CONSENT,
  FIELD_STORING_DATA_EEA,
  OptInToMarketingEmails,
} from './consentFields';
import { TsAndCsStatement } from './TsAndCsStatement';

interface Props {
  subdomain: string;
  initialValues: ConsentValues;
  showEEAExplicitDataStorageConsent: boolean;
  /** Must call `setSubmitting(false)` after the submission. Otherwise, the submit button stays disabled. */
  onSubmit: (values: ConsentValues, actions: Pick<FormikHelpers<ConsentValues>, 'setSubmitting'>) => void;
  error?: string;
}

export const SharedPrivacyConsentForm = ({
  subdomain,
  initialValues,
  showEEAExplicitDataStorageConsent,
  onSubmit,
  error,
}: Props) => {
  const { t } = useTranslation('logged_out');
  const { colors } = useTheme();
  const size = useRespondToMinDimension<'medium' | 'large'>('medium', { S: 'large' });
  const { values, isSubmitting, setFieldValue, submitForm } = useFormik({ initialValues, onSubmit });
  const titleRef = useRef<Text>(null);
  useAssignFocus({ navigation: useNavigation(), focusRef: titleRef });

  const bind = (field: keyof ConsentValues) => ({
    agreed: values[field],
    onCheckboxChange: () => void setFieldValue(field, !values[field]),
  });
  const isComplete =
    values[FIELD_PRIVACY_CONSENT] && (values[FIELD_STORING_DATA_EEA] || !showEEAExplicitDataStorageConsent);

  return (
    <>
      <AuthWrapperContent>
        <BodyText
          accessibilityRole="header"
          color={colors.text.primary}
          ref={titleRef}
          sizes={[24]}
          style={styles.title}
        >
          {t('create_account.sign_up.privacy_consent.title')}
        </BodyText>
        <ExplicitPrivacyConsentInformation />
        <CheckboxesWrapper>
          <ExplicitPrivacyConsentCheckbox {...bind(FIELD_PRIVACY_CONSENT)} />
          {showEEAExplicitDataStorageConsent && <AgreeToStoringDataInEEA {...bind(FIELD_STORING_DATA_EEA)} />}
          <OptInToMarketingEmails {...bind(FIELD_MARKETING)} />
        </CheckboxesWrapper>
        <FieldError busy={isSubmitting} message={error} style={styles.error} />
        <Button
          disabled={!isComplete}
          onPress={() => {
            if (!isSubmitting) void submitForm();
          }}
          size={size}
          style={styles.button}
          testID="submit-button"
          title={t('create_account.sign_up.privacy_consent.submit_button.label')}
        />
      </AuthWrapperContent>
      <TsAndCsStatement subdomain={subdomain} />
    </>
  );
};

const styles = StyleSheet.create({
  title: { marginBottom: 16 },
  // `FieldError` is positioned for text fields. With its own margin, the message would be too close to the checkbox.
  error: { marginTop: 2 },
  button: { width: '100%', marginTop: 16 },
});
