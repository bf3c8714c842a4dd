/** How a sign-in came about, as analytics knows it. */
export const LoginAction = {
  MAGIC_LINK: 'magic-link',
  REGISTRATION: 'registration',
  EMAIL_CONFIRMATION: 'email-confirmation',
  DIRECT_LOGIN: 'direct-login',
  PLUS_ONE_SIGNUP: 'plus-one-signup',
  SSO_LOGIN: 'sso-login',
} as const;

export type LoginAction = (typeof LoginAction)[keyof typeof LoginAction];

/** Why somebody was signed out. */
export const LogoutReason = {
  INVALID_TOKEN: 'invalid-token',
  SSO_FAILED_SILENT_REFRESH: 'sso-failed-silent-refresh',
  DROPDOWN_CLICKED: 'user-dropdown-clicked',
} as const;

export type LogoutReason = (typeof LogoutReason)[keyof typeof LogoutReason];
