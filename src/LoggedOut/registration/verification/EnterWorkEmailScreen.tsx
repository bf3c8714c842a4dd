import { useTranslation } from '@/localisation';

import type { StepScreenProps } from '../flow/flowTypes';
import { EmailForm } from './EmailForm';

/** Here the address itself shows where the person works. */
export const EnterWorkEmailScreen = (props: StepScreenProps) => {
  const { t } = useTranslation('logged_out');

  return (
    <EmailForm
      {...props}
      emailLabel={t('create_account.sign_up.work_email.email_input.label')}
      placeholder={t('create_account.sign_up.work_email.email_input.placeholder_text')}
      subtitle={t('create_account.sign_up.work_email.subtitle')}
      title={t('create_account.sign_up.work_email.heading')}
    />
  );
};
