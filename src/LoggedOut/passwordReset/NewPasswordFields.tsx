import type { FormikProps } from 'formik';
import { useRef } from 'react';
import type { TextInput as PlatformTextInput } from 'react-native';

import { handleBlur, handleInputChange, TextInput } from '@/Common/forms';
import { Button } from '@/design/Button';
import { generateErrorDigest, getValidationResult, PasswordValidator } from '@/design/inputs';
import { useTranslation } from '@/localisation';

import type { NewPasswordValues } from './handleFormErrors';

export const NewPasswordFields = ({
  values,
  errors,
  touched,
  isValid,
  isSubmitting,
  setFieldValue,
  setFieldTouched,
  submitForm,
}: FormikProps<NewPasswordValues>) => {
  const { t } = useTranslation(['logged_out', 'shared']);
  const confirmation = useRef<PlatformTextInput>(null);
  const rules = getValidationResult(touched.newPassword ? values.newPassword : undefined);

  const bind = (name: keyof NewPasswordValues) => ({
    autoCapitalize: 'none' as const,
    autoComplete: 'new-password' as const,
    error: touched[name] ? errors[name] : undefined,
    onBlur: handleBlur(name, setFieldTouched),
    onChangeText: handleInputChange(name, setFieldValue, setFieldTouched),
    secureTextEntry: true,
    value: values[name],
  });

  return (
    <>
      <TextInput
        {...bind('newPassword')}
        accessibilityHint={t('shared:password_accessibility.rules_summary')}
        label={t('reset_password.new_password_field.label')}
        onSubmitEditing={() => confirmation.current?.focus()}
        testID="new-password-field"
      />
      <TextInput
        {...bind('confirmPassword')}
        label={t('reset_password.confirm_password_field.label')}
        onSubmitEditing={() => {
          if (!isSubmitting) void submitForm();
        }}
        ref={confirmation}
        testID="confirm-password-field"
      />
      <PasswordValidator {...rules} />
      <Button
        accessibilityHint={generateErrorDigest(rules, t) ?? undefined}
        disabled={!isValid}
        loading={isSubmitting}
        loadingTitle={t('reset_password.submit_button.loading_label')}
        onPress={() => void submitForm()}
        size="medium"
        title={t('reset_password.submit_button.label')}
      />
    </>
  );
};
