/** What screens take from links. Any other parameter could make a screen do what the person never asked for. */
export const TAKEN_FROM_LINKS = [
  'token',
  'passwordToken',
  'rid',
  'emailToken',
  'registrationToken',
  'referrer',
  'utm_medium',
];

/** What the browser's address may show. The rest is lost on a reload, and the screen has to cope. */
export const SHOWN_IN_ADDRESS: string[] = [];

export const withParametersOnly = (names: readonly string[], path: string): string => {
  const [pathname = '', ...query] = path.split('?');
  const kept = query
    .join('?')
    .split('&')
    .filter((parameter) => names.includes(parameter.replace(/=.*/, '')));

  return kept.length ? `${pathname}?${kept.join('&')}` : pathname;
};
