import { logException } from '@/app/logging';
import { track } from '@/app/tracking';
import { useSender } from '@/Common/forms';
import { useFirstMoment } from '@/Common/useFirstMoment';
import { useIsShown } from '@/Common/useIsShown';
import { useAnnounceAccessibilityMessage } from '@/design/accessibility';
import { Button, ButtonVariant } from '@/design/Button';
import Modal, { ErrorModalContent, ModalActions, ModalContent, ModalCopy, ModalTitle } from '@/design/Modal';
import { useTranslation } from '@/localisation';

import { deletions } from './markForDeletion';

export interface AccountChangeModalProps {
  show: boolean;
  closeModal: () => void;
  /** Asks anew whether the account is to be deleted. */
  refetch: () => Promise<unknown>;
}

interface Props extends AccountChangeModalProps {
  change: 'delete' | 'restore';
  dismissVariant?: ButtonVariant;
  errorText?: string;
}

/** Asks whether the person is sure, and then tells how it went. */
export const AccountChangeModal = ({
  change,
  show,
  closeModal,
  refetch,
  dismissVariant = ButtonVariant.Default,
  errorText,
}: Props) => {
  const { t } = useTranslation(['account', 'shared']);
  const texts = `${change}_account_modal` as const;
  const { submit, isSending, message, forget } = useSender(deletions, {
    isShown: useIsShown(show),
    describeSuccess: () => t(`${texts}.completed_state.title`),
    onFailure: () => errorText,
  });
  // What is under way can't be called back.
  const isHeld = useFirstMoment(isSending);
  const hasFailed = message?.variant === 'error';
  const isCompleted = message?.variant === 'success';
  const face = isCompleted ? 'completed_state' : 'confirm_state';
  const title = t(`${texts}.${face}.title`);
  const outcome = hasFailed ? t('shared:errors.messages.not_working') : title;
  useAnnounceAccessibilityMessage({ message: message && outcome });

  const close = () => {
    if (isHeld) return;
    closeModal();
    if (!message && !isSending) track(`settings-${change}-account-cancelled`);
    // What is done still shows while the dialog goes.
    if (!hasFailed) return;
    forget();
    // It may have been done although nobody could tell.
    refetch().catch(logException);
  };

  return (
    <Modal onClose={close} open={show}>
      {hasFailed ? (
        <ErrorModalContent onCloseModal={close} subtitle={errorText} />
      ) : (
        <>
          <ModalContent>
            <ModalTitle>{title}</ModalTitle>
            <ModalCopy>{t(`${texts}.${face}.body`)}</ModalCopy>
          </ModalContent>
          <ModalActions>
            <Button
              disabled={isHeld}
              onPress={close}
              size="medium"
              title={t(`${texts}.${face}.dismiss_button.text`)}
              variant={dismissVariant}
            />
            {!isCompleted && (
              <Button
                loading={isSending}
                onPress={() => void submit(change === 'delete')}
                size="medium"
                title={t(`${texts}.confirm_state.confirm_button.text`)}
                variant={ButtonVariant.Destructive}
              />
            )}
          </ModalActions>
        </>
      )}
    </Modal>
  );
};
