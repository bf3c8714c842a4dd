import { StyleSheet, View } from 'react-native';

import { Button } from '@/design/Button';
import { RequiredTextInput } from '@/design/inputs';
import { BodyText } from '@/design/text';
import { Trans, useTranslation } from '@/localisation';

import { FormError, LoginWrapper, ScrollingPage } from '../frame';
import type { EmailField } from '../mailRequest/useEmailField';
import { SupportLink } from './SupportLink';

interface Props {
  field: EmailField;
  isValid: boolean;
  errorText: string;
  loading: boolean;
  onSubmit: () => void;
}

export const FindOrganisationForm = ({ field, isValid, errorText, loading, onSubmit }: Props) => {
  const { t } = useTranslation('logged_out');

  return (
    <ScrollingPage>
      <LoginWrapper
        showHelpCentre
        showLogo={false}
        subtitle={t('find_organisation.subtitle')}
        title={t('find_organisation.title')}
      >
        <View style={styles.form}>
          <FormError busy={loading} message={errorText} testID="errorMessage" />
          <RequiredTextInput
            {...field}
            label={t('create_account.sign_up.work_email.email_input.label')}
            name="email"
            onSubmitEditing={onSubmit}
            placeholder={t('find_organisation.email_field.placeholder_text')}
          />
          <Button
            disabled={!isValid}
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
