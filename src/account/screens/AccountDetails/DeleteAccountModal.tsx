import { ButtonVariant } from '@/design/Button';

import { AccountChangeModal, type AccountChangeModalProps } from './AccountChangeModal';
import { createDeletion } from './accountSenders';

export const DeleteAccountModal = (props: AccountChangeModalProps) => (
  <AccountChangeModal {...props} change="delete" createSender={createDeletion} dismissVariant={ButtonVariant.V2} />
);
