export { handleAuthResponse, type LoginErrorKey, type SignInScreenContext } from './handleAuthResponse';
export type { SignInScreenProps } from './openLinkAfterSignIn';
export { handleSignUpRedirection } from './handleSignUpRedirection';
export { storeOrganisationIfComplete, storeOrganisation } from './storeOrganisationIfComplete';
export { setUpMagicLinkSession } from './setUpMagicLinkSession';
export { useInitialiseUserSession } from './useInitialiseUserSession';
export type { SSOHomeParams } from './SSOHomeScreen';
