import { WEB_DOMAIN, WEB_SCHEME } from '@/env';

import { parseLink } from '../parseLink';

const withoutPort = (host: string) => host.replace(/:\d+$/, '');

/** The organisation whose host a web link names. Any other link has none. */
export const getSubdomain = (link: string): string | undefined => {
  const { scheme, host } = parseLink(link);
  const [label, ...domain] = withoutPort(host).split('.');
  return scheme === WEB_SCHEME && label && domain.join('.') === withoutPort(WEB_DOMAIN) ? label : undefined;
};
