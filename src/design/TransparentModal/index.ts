export { TransparentModal } from './TransparentModal';
export { TransparentModalContext, TransparentModalProvider } from './TransparentModalContext';
