export { type BackButtonProps, MainNavBackButton, renderBackButton } from './MainNavBackButton';
export { useBackHandler } from './useBackHandler';
