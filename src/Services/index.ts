export { Errors, getError } from './Errors/errors';
export { logGraphQLErrorExceptExcluded } from './Errors/logGraphQLErrorExceptExcluded';
export { urlToFeature } from './Errors/urlToFeature';
export { getSubdomain, SubDomainError, withSubdomain } from './getSubdomain';
export { isAudioTool } from './isAudioTool';
export { type AuthPayload, AuthStatus, getAuthPayload } from './Login/authPayload';
export { confirmAndAuthUser } from './Login/confirmAndAuthUser';
export { confirmEmailUpdate } from './Login/confirmEmailUpdate';
export {
  CONFIRM_AND_AUTH_USER_MUTATION,
  LOGIN_MUTATION,
  LOGIN_WITH_TOKEN_MUTATION,
  withConfirmEmailUpdateMutation,
  withRefreshAuthTokenChildPropsMutation,
} from './Login/documents';
export { login } from './Login/login';
export { LoginAction } from './Login/LoginAction';
export { loginWithToken, withLoginWithToken } from './Login/loginWithToken';
export { withRefreshAuthToken } from './Login/RefreshAuthToken';
export * from './User';
