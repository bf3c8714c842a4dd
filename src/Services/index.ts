export * from './Errors';
export { isAudioTool } from './isAudioTool';
export * from './Login';
export { readCoachEntitlement } from './readCoachEntitlement';
export { confirmAndAuthUser } from './Login/confirmAndAuthUser';
export { withConfirmEmailUpdate } from './Login/confirmEmailUpdate';
export {
  CONFIRM_AND_AUTH_USER_MUTATION,
  LOGIN_WITH_TOKEN_MUTATION,
  withConfirmEmailUpdateMutation,
} from './Login/documents';
export { loginWithToken, withLoginWithToken } from './Login/loginWithToken';
export * from './User';
