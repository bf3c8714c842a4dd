import { useMutation } from '@apollo/client/react';
import { StyleSheet, View } from 'react-native';

import { logException } from '@/app/logging';
import { useAnnounceAccessibilityMessage } from '@/design/accessibility';
import { Button, ButtonVariant } from '@/design/Button';
import Modal, {
  ErrorModalContent,
  ModalActions,
  ModalActionsVariant,
  ModalContent,
  ModalCopy,
  ModalTitle,
} from '@/design/Modal';
import { useTranslation } from '@/localisation';

import { REVOKE_LOVED_ONE_MUTATION } from './documents';
import type { Member } from './members';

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
  const [revoke, { called, data, loading, reset }] = useMutation(REVOKE_LOVED_ONE_MUTATION, {
    onCompleted: ({ revokeInvitationForInvitee }) => {
      if (revokeInvitationForInvitee?.tokenIsRevoked) closeModal();
    },
  });
  const hasFailed = called && !loading && !data?.revokeInvitationForInvitee?.tokenIsRevoked;
  useAnnounceAccessibilityMessage({ message: hasFailed ? t('shared:errors.messages.not_working') : undefined });
  const firstName = member?.firstName ?? '';

  const confirm = () => {
    if (!member) return;
    revoke({ variables: { input: { inviteeId: member.id } } })
      .catch(logException)
      // A failed answer doesn't tell whether the service has removed the member.
      .finally(() => void refetch().catch(logException));
  };

  const close = () => {
    // What is under way can't be called back.
    if (loading) return;
    closeModal();
    reset();
  };

  return (
    <Modal onClose={close} open={show}>
      {hasFailed ? (
        <ErrorModalContent onCloseModal={close} />
      ) : (
        <>
          <ModalContent>
            <ModalTitle>{t('revoke_modal.confirm_state.title', { firstName })}</ModalTitle>
            <ModalCopy>{t('revoke_modal.confirm_state.body', { firstName })}</ModalCopy>
          </ModalContent>
          <ModalActions variant={ModalActionsVariant.BORDERLESS}>
            <View style={styles.buttons}>
              <Button
                disabled={loading}
                onPress={close}
                style={styles.button}
                title={t('revoke_modal.confirm_state.dismiss_button.text')}
                variant={ButtonVariant.V2}
              />
              <Button
                loading={loading}
                onPress={confirm}
                style={styles.button}
                title={t('revoke_modal.confirm_state.confirm_button.text')}
                variant={ButtonVariant.Outlined}
              />
            </View>
          </ModalActions>
        </>
      )}
    </Modal>
  );
};

const styles = StyleSheet.create({
  buttons: { flexDirection: 'row', gap: 10 },
  button: { flex: 1 },
});
