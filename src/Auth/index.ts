export { LOGOUT_MUTATION, USER_AUTH_IS_AUTHENTICATED_QUERY, USER_AUTH_METHOD_QUERY } from './documents';
export { getAccessToken } from './getAccessToken';
export { getIsAuthenticated } from './getIsAuthenticated';
export { getUserAuthMethod } from './getUserAuthMethod';
export { hasGroupId } from './hasGroupId';
export { LogoutReason } from './logout/logout';
export { default as useLogout } from './logout/useLogout';
export { SetAuthenticated, setAuthenticatedCacheState, startSession } from './startSession';
export { AuthTypeEnum, OrganisationAliasSearchStatusCode, UserAuthenticationMethodOptions } from './types';
