export { setAuthenticatedCacheState } from './handlers/setAuthenticatedCacheState';
export { LoginScreen } from './LoginScreen';
