export { USER_AUTH_IS_AUTHENTICATED_QUERY, USER_AUTH_METHOD_QUERY } from './authenticationQueries';
export { getAccessToken } from './getAccessToken';
export { getIsAuthenticated } from './getIsAuthenticated';
export { getUserAuthMethod } from './getUserAuthMethod';
export { LOGOUT_MUTATION } from './logout/logoutMutation';
export { default as useLogout } from './logout/useLogout';
export { default as SetAuthenticated } from './SetAuthenticated';
export { startSession } from './startSession';
export { AuthTypeEnum, OrganisationAliasSearchStatusCode, UserAuthenticationMethodOptions } from './types';
