import { logException } from '@/app/logging';
import { useSender } from '@/Common/forms';
import { useFirstMoment } from '@/Common/useFirstMoment';
import { useIsShown } from '@/Common/useIsShown';
import { useAnnounceAccessibilityMessage } from '@/design/accessibility';
import { Button, ButtonRow, ButtonVariant } from '@/design/Button';
import Modal, {
  ErrorModalContent,
  ModalActions,
  ModalActionsVariant,
  ModalContent,
  ModalCopy,
  ModalTitle,
} from '@/design/Modal';
import { useTranslation } from '@/localisation';

import type { Member } from './members';
import { removals } from './removeGuest';

interface Props {
  show: boolean;
  member?: Member;
  closeModal: () => void;
  /** Asks anew who the members are. */
  refetch: () => Promise<unknown>;
}

/** Asks whether the person is sure, and tells when it failed. */
export const RevokeInviteeModal = ({ show, member, closeModal, refetch }: Props) => {
  const { t } = useTranslation(['invite_a_loved_one', 'shared']);
  const { submit, isSending, message, forget } = useSender(removals, {
    isShown: useIsShown(show),
    onDone: closeModal,
  });
  // What is under way can't be called back.
  const isHeld = useFirstMoment(isSending);
  useAnnounceAccessibilityMessage({ message: message ? t('shared:errors.messages.not_working') : undefined });
  const firstName = member?.firstName ?? '';

  const close = () => {
    if (isHeld) return;
    closeModal();
    if (!message) return;
    forget();
    // It may have been done although nobody could tell.
    refetch().catch(logException);
  };

  return (
    <Modal onClose={close} open={show}>
      {message ? (
        <ErrorModalContent onCloseModal={close} />
      ) : (
        <>
          <ModalContent>
            <ModalTitle>{t('revoke_modal.confirm_state.title', { firstName })}</ModalTitle>
            <ModalCopy>{t('revoke_modal.confirm_state.body', { firstName })}</ModalCopy>
          </ModalContent>
          <ModalActions variant={ModalActionsVariant.BORDERLESS}>
            <ButtonRow>
              <Button
                disabled={isHeld}
                onPress={close}
                title={t('revoke_modal.confirm_state.dismiss_button.text')}
                variant={ButtonVariant.V2}
              />
              <Button
                loading={isSending}
                onPress={() => member && void submit(member.id)}
                title={t('revoke_modal.confirm_state.confirm_button.text')}
                variant={ButtonVariant.Outlined}
              />
            </ButtonRow>
          </ModalActions>
        </>
      )}
    </Modal>
  );
};
