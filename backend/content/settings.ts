/** How the service behaves. */
export const settings = {
  /** In milliseconds, after which a token that no ping prolonged is refused. */
  tokenLifetime: 60 * 60 * 1000,
  /** In seconds, for single sign-on. */
  accessTokenLifetime: 60 * 60,
};

/** What the flag service answers for everybody. */
export const flags: Record<string, boolean | string[]> = {
  'show-quotes-for-locales-mobile': ['en-GB', 'en-US', 'en-AU'],
  'show-search-mobile-for-locales': ['en-GB', 'en-US', 'en-AU'],
  'show-in-app-language-picker-mobile': true,
  'plus-one': true,
};
