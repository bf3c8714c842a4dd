export { type AnalyticsUserTraits, identify } from './identify';
export { screen } from './screen';
export { track } from './track';
export { trackUtmParamsIfAvailable } from './trackUtmParamsIfAvailable';
export { useInitialiseUserForTracking } from './useInitialiseUserForTracking';
export { HALDEN_CREST_PARTNER } from './userTraits';
