/** How the service behaves. */
export const settings = {
  /** In milliseconds, after which a token that no ping prolonged is refused. */
  tokenLifetime: 90 * 24 * 60 * 60 * 1000,
  /** In seconds, for single sign-on. */
  accessTokenLifetime: 60 * 60,
  /** In milliseconds, after which a mailed link is refused. */
  linkLifetime: 60 * 60 * 1000,
  /** Of one sort for one address. More are refused. */
  mailRequestsPerHour: 5,
  /** Older apps must be updated first. */
  minimumVersion: '1.0.0',
};
