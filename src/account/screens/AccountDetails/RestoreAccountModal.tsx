import { useMutation } from '@apollo/client/react';

import { useTranslation } from '@/localisation';

import { AccountChangeModal, type AccountChangeModalProps } from './AccountChangeModal';
import { RESTORE_USER_MUTATION } from './documents';

export const RestoreAccountModal = ({
  isPlusOneUser,
  ...props
}: AccountChangeModalProps & { isPlusOneUser: boolean }) => {
  const { t } = useTranslation('account');
  const [restoreUser] = useMutation(RESTORE_USER_MUTATION);

  return (
    <AccountChangeModal
      {...props}
      change="restore"
      errorText={isPlusOneUser ? t('account_error_modal.body') : undefined}
      run={async () => (await restoreUser()).data?.restoreUser?.success ?? false}
    />
  );
};
