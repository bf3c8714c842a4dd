import { useTranslation } from '@/localisation';

import type { StepScreenProps } from '../flow/flowTypes';
import { EmailForm } from './EmailForm';

/** Follows the employee id, so any address will do. */
export const EnterEmailScreen = (props: StepScreenProps) => {
  const { t } = useTranslation('logged_out');

  return (
    <EmailForm
      {...props}
      emailLabel={t('create_account.sign_up.custom_id_email.email_field.label')}
      placeholder={t('create_account.sign_up.custom_id_email.email_field.placeholder')}
      subtitle={t('create_account.sign_up.custom_id_email.subtitle')}
      title={t('create_account.sign_up.custom_id_email.heading')}
    />
  );
};

export default EnterEmailScreen;
