export {
  firstLoginCustomClaim,
  getCurrentAccessToken,
  getCurrentIdToken,
  logoutWithUniversalLogin,
} from './credentials';
export { AUTH0_LOGIN_SCOPE, loginWithUniversalLogin, resumeUniversalLogin } from './loginWithUniversalLogin';
