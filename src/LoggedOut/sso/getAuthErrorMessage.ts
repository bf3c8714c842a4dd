/** The provider puts these names into its failures. Of several in one message the first counts. */
const displayMessages = {
  ACCESS_REVOKED: 'logged_out:login.errors.account_access_revoked',
  INTERNAL_SERVER_ERROR: 'logged_out:login.errors.sso_authentication_error',
  /** Leads to a screen of its own. */
  EMAIL_VERIFICATION_REQUIRED: '',
  IDP_ATTRIBUTES_MISSING: 'logged_out:login.errors.sso_missing_attributes',
  USER_CANCELLED: 'logged_out:login.errors.sso_authentication_error',
  COULD_NOT_PARSE_ERROR: 'logged_out:login.errors.sso_authentication_error',
} as const;

export type AuthErrorCode = keyof typeof displayMessages;

const codes = Object.keys(displayMessages) as AuthErrorCode[];

/** What a failed sign-in at the identity provider means, with the text that tells it. */
export const getAuthErrorMessage = ({ message }: { message: string }) => {
  const code = codes.find((name) => message.includes(name)) ?? 'COULD_NOT_PARSE_ERROR';
  return { code, displayMessage: displayMessages[code] };
};
