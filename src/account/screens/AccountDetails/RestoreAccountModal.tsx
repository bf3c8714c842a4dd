import { useTranslation } from '@/localisation';

import { AccountChangeModal, type AccountChangeModalProps } from './AccountChangeModal';
import { createRestoration } from './accountSenders';

export const RestoreAccountModal = ({
  isPlusOneUser,
  ...props
}: AccountChangeModalProps & { isPlusOneUser: boolean }) => {
  const { t } = useTranslation('account');

  return (
    <AccountChangeModal
      {...props}
      change="restore"
      createSender={createRestoration}
      errorText={isPlusOneUser ? t('account_error_modal.body') : undefined}
    />
  );
};
