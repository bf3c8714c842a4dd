export { getCurrentAccessToken, getCurrentIdToken, logoutWithUniversalLogin } from './credentials';
export { firstLoginCustomClaim } from './firstLoginCustomClaim';
export { AUTH0_LOGIN_SCOPE, loginWithUniversalLogin } from './loginWithUniversalLogin';
