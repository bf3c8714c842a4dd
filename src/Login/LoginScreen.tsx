import { useRef, useState } from 'react';
import { StyleSheet, type TextInput as PlatformTextInput, View } from 'react-native';

import { logException } from '@/app/logging';
import { Button } from '@/design/Button';
import { FieldError } from '@/design/FieldError';
import { BodyText } from '@/design/text';
import { TextInput } from '@/Common/forms';
import { AuthWrapper, AuthWrapperHeading, useStoredOrganisation } from '@/LoggedOut';
import { useTranslation } from '@/localisation';
import { device } from '@/platform/device';

import { onLogin } from './onLogin';

export const LoginScreen = () => {
  const { t } = useTranslation(['logged_out', 'shared']);
  const { subdomain, companyName } = useStoredOrganisation();
  const [emailAddress, setEmailAddress] = useState('');
  const [password, setPassword] = useState('');
  const [touched, setTouched] = useState({ emailAddress: false, password: false });
  const [errorText, setErrorText] = useState<Awaited<ReturnType<typeof onLogin>>>(null);
  const [isLoading, setIsLoading] = useState(false);
  const passwordField = useRef<PlatformTextInput>(null);

  const touch = (field: keyof typeof touched) => setTouched((before) => ({ ...before, [field]: true }));
  const getError = (field: keyof typeof touched, value: string) =>
    touched[field] && !value ? t('shared:forms.validate_fields.field_required') : undefined;

  const isComplete = Boolean(emailAddress && password && subdomain);

  const submit = async () => {
    if (!isComplete || isLoading) return;
    device.dismissKeyboard();
    setErrorText(null);
    setIsLoading(true);
    const failure = await onLogin({ emailAddress, password }).catch((error: unknown) => {
      logException(error);
      return 'login.errors.default' as const;
    });
    setErrorText(failure);
    setIsLoading(false);
  };

  return (
    <AuthWrapper>
      {companyName ? (
        <BodyText align="center" sizes={[14]}>
          {companyName}
        </BodyText>
      ) : null}
      <AuthWrapperHeading title={t('login.page_title')} />
      <View testID="sign-in-form">
        <TextInput
          autoCapitalize="none"
          autoComplete="username"
          error={getError('emailAddress', emailAddress)}
          inputMode="email"
          label={t('login.email_field.label')}
          onBlur={() => touch('emailAddress')}
          onChangeText={setEmailAddress}
          onSubmitEditing={() => passwordField.current?.focus()}
          placeholder={t('login.email_field.placeholder_text')}
          testID="email-text-input"
          value={emailAddress}
        />
        <TextInput
          autoCapitalize="none"
          autoComplete="current-password"
          error={getError('password', password)}
          label={t('login.password_field.label')}
          onBlur={() => touch('password')}
          onChangeText={setPassword}
          onSubmitEditing={submit}
          placeholder={t('login.password_field.placeholder_text')}
          ref={passwordField}
          secureTextEntry
          testID="password-text-input"
          value={password}
        />
        {errorText && (
          <View style={styles.error} testID="login-error-text">
            <FieldError message={t(errorText)} />
          </View>
        )}
        <Button
          size="medium"
          disabled={!isComplete}
          loading={isLoading}
          loadingTitle={t('login.button.loading_text')}
          onPress={submit}
          testID="submit-button"
          title={t('login.button.initial_text')}
        />
      </View>
    </AuthWrapper>
  );
};

const styles = StyleSheet.create({
  error: { marginBottom: 20 },
});
