export { constructTraitsFromAuthPayload, type SignInResult } from './constructTraitsFromAuthPayload';
export { handleAuthResponse, type SignInScreen } from './handleAuthResponse';
export { handleLoginError, type LoginErrorKey } from './handleLoginError';
export { handlePossibleDeepLinkAfterLogin } from './handlePossibleDeepLinkAfterLogin';
export { handleRedirectError, handleSignUpRedirection } from './handleSignUpRedirection';
export { identifyLoggedInUser } from './identifyLoggedInUser';
export { initialiseUser } from './initialiseUser';
export { keepOrganisation } from './keepOrganisation';
export { setAuthenticatedCacheState } from './setAuthenticatedCacheState';
