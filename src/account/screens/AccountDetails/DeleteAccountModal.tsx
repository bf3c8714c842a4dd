import { useMutation } from '@apollo/client/react';

import { ButtonVariant } from '@/design/Button';

import { AccountChangeModal, type AccountChangeModalProps } from './AccountChangeModal';
import { DELETE_USER_MUTATION } from './documents';

export const DeleteAccountModal = (props: AccountChangeModalProps) => {
  const [deleteUser] = useMutation(DELETE_USER_MUTATION);

  return (
    <AccountChangeModal
      {...props}
      change="delete"
      dismissVariant={ButtonVariant.V2}
      run={async () => (await deleteUser()).data?.deleteUser?.success ?? false}
    />
  );
};
