import { StyleSheet } from 'react-native';

import { Button } from '@/design/Button';
import { BodyText } from '@/design/text';
import { useTranslation } from '@/localisation';

import { AuthWrapperFooter } from '../../frame';
import { useSubdomainInfo } from '../../organisation/useSubdomainInfo';
import { WorkDetailsFields } from '../../workDetails/WorkDetailsFields';
import { useWorkDetailsForm } from '../../workDetails/workDetailsForm';
import type { StepScreenProps } from '../flow/flowTypes';
import { RegistrationStepPage } from '../flow/RegistrationStepPage';

export const WorkDetailsScreen = ({ initialValues, subdomain, onSubmit }: StepScreenProps) => {
  const { t } = useTranslation('logged_out');
  const { form, options } = useWorkDetailsForm({
    organisation: useSubdomainInfo({ subdomain }),
    initialValues,
    onSubmit: async ({ location, department }) =>
      onSubmit({ location: location || undefined, department: department || undefined }),
  });

  return (
    <RegistrationStepPage
      subdomain={subdomain}
      subtitle={t('create_account.sign_up.work_details.subtitle')}
      title={t('create_account.sign_up.work_details.heading')}
    >
      <WorkDetailsFields form={form} options={options} />
      <AuthWrapperFooter>
        <BodyText sizes={[12]} style={styles.note}>
          {t('create_account.sign_up.work_details.body')}
        </BodyText>
        <Button
          disabled={!form.isValid}
          onPress={() => void form.submitForm()}
          testID="submit-button"
          title={t('create_account.sign_up.submit_button.label')}
        />
      </AuthWrapperFooter>
    </RegistrationStepPage>
  );
};

const styles = StyleSheet.create({
  note: { marginBottom: 22 },
});
