import { useFormik } from 'formik';
import { useRef } from 'react';
import type { TextInput as PlatformTextInput } from 'react-native';

import { handleBlur, handleInputChange, TextInput } from '@/Common/forms';
import { Button } from '@/design/Button';
import { useTranslation } from '@/localisation';

import { AuthWrapperFooter } from '../../frame';
import type { StepScreenProps } from '../flow/flowTypes';
import { RegistrationStepPage } from '../flow/RegistrationStepPage';

interface Names {
  firstName: string;
  lastName: string;
}

const texts = { firstName: 'first_name_field', lastName: 'last_name_field' } as const;

export const NameScreen = ({ initialValues, subdomain, onSubmit }: StepScreenProps) => {
  const { t } = useTranslation(['logged_out', 'shared']);
  const lastNameField = useRef<PlatformTextInput>(null);

  const validateForm = ({ firstName, lastName }: Names) => {
    const required = t('shared:forms.validate_fields.field_required');
    return { ...(!firstName && { firstName: required }), ...(!lastName && { lastName: required }) };
  };

  const { values, errors, touched, isValid, setFieldTouched, setFieldValue, submitForm } = useFormik<Names>({
    initialValues: { firstName: '', lastName: '', ...initialValues },
    validateOnMount: true,
    validate: validateForm,
    onSubmit: async (submitted) => onSubmit(submitted),
  });

  const bind = (name: keyof Names) => {
    const label = t(`create_account.sign_up.name.${texts[name]}.label`);
    return {
      accessibilityHint: label,
      autoCapitalize: 'none' as const,
      autoCorrect: false,
      error: touched[name] ? errors[name] : undefined,
      label,
      onBlur: handleBlur(name, setFieldTouched),
      onChangeText: handleInputChange(name, setFieldValue, setFieldTouched),
      placeholder: t(`create_account.sign_up.name.${texts[name]}.placeholder`),
      testID: `${name}-input`,
      validateOnBlur: true,
      value: values[name],
    };
  };

  return (
    <RegistrationStepPage
      subdomain={subdomain}
      subtitle={t('create_account.sign_up.name.subtitle')}
      title={t('create_account.sign_up.name.heading')}
    >
      <TextInput
        {...bind('firstName')}
        autoComplete="given-name"
        onSubmitEditing={() => lastNameField.current?.focus()}
      />
      <TextInput
        {...bind('lastName')}
        autoComplete="family-name"
        onSubmitEditing={() => void submitForm()}
        ref={lastNameField}
      />
      <AuthWrapperFooter>
        <Button
          disabled={!isValid}
          onPress={() => void submitForm()}
          size="small"
          testID="submit-button"
          title={t('create_account.sign_up.submit_button.label')}
        />
      </AuthWrapperFooter>
    </RegistrationStepPage>
  );
};
