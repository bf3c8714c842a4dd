export { ErrorModal, ErrorModalContent } from './ErrorModal';
export { type CloseNotice, Modal as default } from './Modal';
export { ModalActions, ModalActionsVariant, ModalContent, ModalCopy, ModalTitle } from './ModalParts';
export { ModalWindow } from './ModalWindow';
export { useModalState } from './useModalState';
