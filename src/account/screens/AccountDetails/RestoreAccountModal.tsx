import { useTranslation } from '@/localisation';

import { AccountChangeModal, type AccountChangeModalProps } from './AccountChangeModal';

export const RestoreAccountModal = ({
  isPlusOneUser,
  ...props
}: AccountChangeModalProps & { isPlusOneUser: boolean }) => {
  const { t } = useTranslation('account');

  return (
    <AccountChangeModal
      {...props}
      change="restore"
      errorText={isPlusOneUser ? t('account_error_modal.body') : undefined}
    />
  );
};
