/** The codes that the identity provider is set up to put into its failures. */
export type Refusal =
  | 'ACCESS_REVOKED'
  | 'INTERNAL_SERVER_ERROR'
  | 'EMAIL_VERIFICATION_REQUIRED'
  | 'IDP_ATTRIBUTES_MISSING'
  | 'USER_CANCELLED'
  | 'COULD_NOT_PARSE_ERROR';

export const identityProvider: {
  /** What everybody meets who signs in there. A verified email address lifts the demand for one. */
  refusal: Refusal | null;
} = { refusal: null };
