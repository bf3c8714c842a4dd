import { ButtonVariant } from '@/design/Button';

import { AccountChangeModal, type AccountChangeModalProps } from './AccountChangeModal';

export const DeleteAccountModal = (props: AccountChangeModalProps) => (
  <AccountChangeModal {...props} change="delete" dismissVariant={ButtonVariant.V2} />
);
