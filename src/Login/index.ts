export { handleAuthResponse, type LoginErrorKey, type SignInScreenContext } from './handleAuthResponse';
export type { PendingLinkNavigation } from './openPendingLink';
export { handleSignUpRedirection } from './handleSignUpRedirection';
export { storeOrganisationIfKnown, storeOrganisation } from './storeOrganisationIfKnown';
export { setUpMagicLinkSession } from './setUpMagicLinkSession';
export { useInitialiseUserSession } from './useInitialiseUserSession';
