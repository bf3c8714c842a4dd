export { CloseToolbar } from './CloseToolbar';
export { CloseToolbarNavigation } from './CloseToolbarNavigation';
export { EXCLUDED_ACTIVITY_TYPES } from './excludedActivityTypes';
export { FooterBar } from './FooterBar';
export { ProgressBar } from './ProgressBar';
