export type SsoErrorCode =
  | 'ACCESS_REVOKED'
  | 'INTERNAL_SERVER_ERROR'
  | 'EMAIL_VERIFICATION_REQUIRED'
  | 'IDP_ATTRIBUTES_MISSING'
  | 'USER_CANCELLED'
  | 'COULD_NOT_PARSE_ERROR';

export const identityProviderState: {
  /**
   * If set, every SSO sign-in fails with this error code. The back end removes the code
   * `EMAIL_VERIFICATION_REQUIRED` as soon as a user has verified their email address.
   */
  refusal: SsoErrorCode | null;
} = { refusal: null };
