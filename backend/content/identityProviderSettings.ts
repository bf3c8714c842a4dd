export type SsoErrorCode =
  | 'ACCESS_REVOKED'
  | 'INTERNAL_SERVER_ERROR'
  | 'EMAIL_VERIFICATION_REQUIRED'
  | 'IDP_ATTRIBUTES_MISSING'
  | 'USER_CANCELLED'
  | 'COULD_NOT_PARSE_ERROR';

export const identityProviderSettings: {
  /**
   * If set, every SSO sign-in fails with this error. When a user verifies their email address,
   * `EMAIL_VERIFICATION_REQUIRED` is reset to `null`.
   */
  refusal: SsoErrorCode | null;
} = { refusal: null };
