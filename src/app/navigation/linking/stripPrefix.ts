import { WEB_DOMAIN, WEB_SCHEME } from '@/env';

/** The longer one first, or its end would count as part of the path. "*" stands for any organisation. */
export const prefixes = [`${WEB_SCHEME}://*.${WEB_DOMAIN}`, 'tevoli://tevoli/', 'tevoli://'];

const patterns = prefixes.map(
  (prefix) => new RegExp(`^${prefix.replace(/[.+?^${}()|[\]\\]/g, '\\$&').replace('*', '[^./]+')}`, 'i'),
);

/** The path of one of the app's own links. */
export const stripPrefix = (link: string): string | undefined => {
  const pattern = patterns.find((one) => one.test(link));
  return pattern && link.replace(pattern, '');
};
