export { type AuthPayload, AuthStatus, getAuthPayload } from './authPayload';
export { login } from './login';
export { LOGIN_MUTATION, withRefreshAuthTokenChildPropsMutation } from './documents';
export { withRefreshAuthToken } from './refreshAuthToken';
export { LoginAction, LogoutReason } from './vocabulary';
