import { useState } from 'react';
import { StyleSheet, View } from 'react-native';

import { Button } from '@/design/Button';
import { isEmail, RequiredTextInput } from '@/design/inputs';
import { BodyText } from '@/design/text';
import { Trans, useTranslation } from '@/localisation';

import { FormError, LoginWrapper, ScrollingPage } from '../frame';
import { SupportLink } from './SupportLink';

interface Props {
  email: string;
  errorText: string;
  loading: boolean;
  onChangeEmail: (email: string) => void;
  onSubmit: () => void;
}

export const FindTeamForm = ({ email, errorText, loading, onChangeEmail, onSubmit }: Props) => {
  const { t } = useTranslation('logged_out');
  const [emailError, setEmailError] = useState<string>();
  const isDisabled = !email || emailError !== undefined;

  return (
    <ScrollingPage>
      <LoginWrapper
        showHelpCentre
        showLogo={false}
        subtitle={t('find_organisation.subtitle')}
        title={t('find_organisation.title')}
      >
        <View style={styles.form}>
          <FormError message={errorText} testID="errorMessage" />
          <RequiredTextInput
            autoCapitalize="none"
            autoComplete="email"
            error={emailError}
            inputMode="email"
            label={t('create_account.sign_up.work_email.email_input.label')}
            name="email"
            onChangeText={({ value }) => onChangeEmail(value)}
            onSubmitEditing={() => {
              if (!isDisabled && !loading) onSubmit();
            }}
            onValidationFail={({ error }) => setEmailError(error)}
            onValidationPass={() => setEmailError(undefined)}
            placeholder={t('find_organisation.email_field.placeholder_text')}
            requiredMessage={t('find_organisation.email_field.required_message')}
            validators={[isEmail({ message: t('find_organisation.email_field.invalid_message') })]}
            value={email}
          />
          <Button
            disabled={isDisabled}
            loading={loading}
            onPress={onSubmit}
            size="medium"
            testID="submitButton"
            title={t('find_organisation.submit_button.label')}
          />
          <BodyText sizes={[14]} style={styles.information}>
            <Trans
              components={{ email_link: <SupportLink sizes={[14]} testID="email-link" /> }}
              i18nKey="logged_out:find_organisation.info_text"
            />
          </BodyText>
        </View>
      </LoginWrapper>
    </ScrollingPage>
  );
};

const styles = StyleSheet.create({
  form: { width: '100%', maxWidth: 400, marginTop: 32 },
  information: { marginTop: 24 },
});
