export { handleAuthResponse, type LoginErrorKey, type SignInScreen } from './handleAuthResponse';
export { handleSignUpRedirection } from './handleSignUpRedirection';
export { keepOrganisation } from './keepOrganisation';
export { setUpTokenSession } from './setUpTokenSession';
export { useInitialiseUserSession } from './useInitialiseUserSession';
