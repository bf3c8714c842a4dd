/** How a person signed in, which decides how their requests prove it. */
export const UserAuthenticationMethodOptions = {
  CREDENTIALS: 'CREDENTIALS',
  SSO: 'SSO',
} as const;

/** How an organisation lets its people sign in. */
export const AuthTypeEnum = {
  AUTH0_SSO: 'AUTH0_SSO',
  LEGACY_CREDENTIALS: 'LEGACY_CREDENTIALS',
  MIXED_MODE: 'MIXED_MODE',
} as const;

/** What the search for an organisation answers. */
export const OrganisationAliasSearchStatusCode = {
  ORG_ALIAS_NOT_FOUND: 'ORG_ALIAS_NOT_FOUND',
  SUCCESS: 'SUCCESS',
} as const;
