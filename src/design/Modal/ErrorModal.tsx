import { memo } from 'react';
import { StyleSheet } from 'react-native';

import { useTranslation } from '@/localisation/i18n';

import { HideAccessibilityElements } from '../accessibility';
import { Button, ButtonVariant } from '../Button';
import { Error } from '../icons';
import { useTheme } from '../theme';
import { Modal } from './Modal';
import { ModalActions, ModalContent, ModalCopy, ModalTitle } from './ModalParts';

interface ContentProps {
  onCloseModal: () => void;
  title?: string | null;
  subtitle?: string | null;
}

/**
 * The content of an `ErrorModal`. To show an error after another dialog, replace that dialog's content with this
 * component. iOS can't open a second dialog while the first one closes.
 */
export const ErrorModalContent = ({ onCloseModal, title, subtitle }: ContentProps) => {
  const { error } = useTheme().colors.text;
  const { t } = useTranslation(['account', 'shared']);

  return (
    <>
      <ModalContent>
        <HideAccessibilityElements style={styles.icon}>
          <Error height={24} primaryColor={error} width={24} />
        </HideAccessibilityElements>
        <ModalTitle>{title ?? t('shared:errors.messages.not_working')}</ModalTitle>
        <ModalCopy>{subtitle ?? t('shared:errors.messages.try_again_later')}</ModalCopy>
      </ModalContent>
      <ModalActions>
        <Button
          onPress={onCloseModal}
          size="medium"
          title={t('account_error_modal.dismiss_button.text')}
          variant={ButtonVariant.V2}
        />
      </ModalActions>
    </>
  );
};

export const ErrorModal = memo(function ErrorModal({ show, ...content }: ContentProps & { show: boolean }) {
  return (
    <Modal onClose={content.onCloseModal} open={show}>
      <ErrorModalContent {...content} />
    </Modal>
  );
});

const styles = StyleSheet.create({
  icon: { marginTop: 10 },
});
