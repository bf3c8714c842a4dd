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

/** The fragment goes before the query: the library cuts off all that follows a "?". */
export const withParametersOnly = (names: readonly string[], path: string): string => {
  const [, pathname = '', query = '', fragment = ''] = /^([^?#]*)(?:\?([^#]*))?(#.*)?$/s.exec(path) ?? [];
  const kept = query.split('&').filter((parameter) => names.includes(parameter.replace(/=.*/, '')));

  return pathname + fragment + (kept.length ? `?${kept.join('&')}` : '');
};
