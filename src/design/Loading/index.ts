export { LoadingIndicator as default } from './LoadingIndicator';
export { withLoadingIndicator } from './withLoadingIndicator';
