/** How the user signed in, for analytics. */
export const LoginAction = {
  MAGIC_LINK: 'magic-link',
  REGISTRATION: 'registration',
  EMAIL_CONFIRMATION: 'email-confirmation',
  DIRECT_LOGIN: 'direct-login',
  PLUS_ONE_SIGNUP: 'plus-one-signup',
  SSO_LOGIN: 'sso-login',
} as const;

export type LoginAction = (typeof LoginAction)[keyof typeof LoginAction];
