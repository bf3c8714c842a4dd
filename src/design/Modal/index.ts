export { ErrorModal, ErrorModalContent } from './ErrorModal';
export { Modal as default } from './Modal';
export { ModalActions, ModalActionsVariant, ModalContent, ModalCopy, ModalTitle } from './ModalParts';
export { ModalWindow } from './ModalWindow';
export { useModalState } from './useModalState';
