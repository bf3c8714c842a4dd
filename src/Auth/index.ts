export { USER_AUTH_IS_AUTHENTICATED_QUERY, USER_AUTH_METHOD_QUERY } from './authenticationQueries';
export { type AuthPayload, AuthStatus, Errors, getAuthPayload } from './authPayload';
export { login } from './login';
export { SetAuthenticated } from './SetAuthenticated';
export { AuthTypeEnum, UserAuthenticationMethodOptions } from './types';
