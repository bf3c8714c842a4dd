export { type BackButtonProps, MainNavBackButton, renderBackButton } from './MainNavBackButton';
export { type BackHandlerParams, useBackHandler } from './useBackHandler';
