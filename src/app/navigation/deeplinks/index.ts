export { IGNORED_SUBDOMAINS } from '@/env';
export { handleColdStartDeeplinkState, useSetDeeplinkState } from './deeplinkState';
export { DEEPLINK_STATE_QUERY } from './deeplinkStateQuery';
export { handleAppLink, handleLoggedOutDeeplink, subscribeToLinks } from './handleAppLink';
export {
  getLaunchLink,
  useNavigateToDeeplinkBehindFlag,
  useNavigateToKilledAppDeepLink,
  useNavigateToLanguageScreenFromLink,
} from './launchLinks';
export { getSubdomain } from './parseLink';
