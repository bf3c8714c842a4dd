export { useUserNeedsAdditionalWorkDetails } from './additionalInformation/useUserNeedsAdditionalWorkDetails';
export { HeaderContainer } from './header/HeaderContainer';
export { HeaderTitle } from './header/HeaderTitle';
