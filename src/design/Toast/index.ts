export { showToast } from './showToast';
export { Toast as default } from './Toast';
