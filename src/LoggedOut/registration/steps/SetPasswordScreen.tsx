import { useFormik } from 'formik';
import { StyleSheet } from 'react-native';

import { track } from '@/app/tracking';
import { handleBlur, TextInput } from '@/Common/forms';
import { Button } from '@/design/Button';
import { FieldError } from '@/design/FieldError';
import { generateErrorDigest, getValidationResult, isPasswordValid, PasswordValidator } from '@/design/inputs';
import { useTranslation } from '@/localisation';

import type { StepScreenProps } from '../flow/flowTypes';
import { RegistrationStepPage } from '../flow/RegistrationStepPage';

/** Last step of the registration. Also shows an error if the submission of the whole registration fails. */
export const SetPasswordScreen = ({
  initialValues,
  subdomain,
  onSubmit,
  loading,
  error,
  resetError,
}: StepScreenProps) => {
  const { t } = useTranslation(['logged_out', 'shared']);
  const label = t('create_account.sign_up.password_form.password_field.label');

  const onValidate = ({ password }: { password: string }) => {
    if (!password) return { password: t('shared:forms.validate_fields.field_required') };
    return isPasswordValid(password)
      ? {}
      : { password: t('create_account.sign_up.password_form.errors.invalid_message') };
  };

  const { values, errors, touched, isValid, setFieldTouched, setFieldValue, submitForm } = useFormik({
    initialValues: { password: initialValues.password ?? '' },
    validateOnMount: true,
    validate: onValidate,
    onSubmit: async (submitted) => onSubmit(submitted),
  });
  const rules = getValidationResult(values.password);

  return (
    <RegistrationStepPage subdomain={subdomain} title={t('create_account.sign_up.password_form.heading')}>
      <TextInput
        accessibilityHint={t('shared:password_accessibility.rules_summary')}
        autoCapitalize="none"
        autoComplete="new-password"
        error={touched.password ? errors.password : undefined}
        label={label}
        onBlur={handleBlur('password', setFieldTouched)}
        onChangeText={(text) => {
          resetError?.();
          void setFieldValue('password', text);
        }}
        onFocus={resetError}
        onSubmitEditing={() => {
          if (!loading) void submitForm();
        }}
        onTogglePasswordVisibility={(displayed) => track('password-displayed-toggled', { subdomain, displayed })}
        placeholder={label}
        secureTextEntry
        testID="password-input"
        validateOnBlur
        value={values.password}
      />
      <PasswordValidator {...rules} />
      <Button
        accessibilityHint={generateErrorDigest(rules, t) ?? ''}
        disabled={!isValid}
        loading={loading}
        loadingTitle=""
        onPress={() => void submitForm()}
        style={styles.button}
        testID="submit-button"
        title={t('create_account.sign_up.password_form.submit_button.label')}
      />
      <FieldError message={error} />
    </RegistrationStepPage>
  );
};

const styles = StyleSheet.create({
  button: { marginTop: 20, marginBottom: 20 },
});
