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
