import { IGNORED_SUBDOMAINS, WEB_DOMAIN, WEB_SCHEME } from '@/env';

/** A link in its parts. Of the app's own scheme the host is what follows the slashes: "coach" in "tevoli://coach". */
export const parseLink = (link: string) => {
  const [, scheme = '', host = '', pathname = '', search = '', hash = ''] =
    /^(?:([a-z][\w+.-]*):\/\/([^/?#]*))?([^?#]*)(?:\?([^#]*))?(#.*)?/i.exec(link) ?? [];
  return { scheme: scheme.toLowerCase(), host: host.toLowerCase(), pathname, search: search && `?${search}`, hash };
};

const withoutPort = (host: string) => host.replace(/:\d+$/, '');

/** The one label that stands before the service's web domain. */
const getLabel = (link: string): string | undefined => {
  const { scheme, host } = parseLink(link);
  const [label, ...domain] = withoutPort(host).split('.');
  return [WEB_SCHEME, 'tevoli'].includes(scheme) && label && domain.join('.') === withoutPort(WEB_DOMAIN)
    ? label
    : undefined;
};

/** The service has web sites of its own, which are no organisations. */
export const leadsToWebSite = (link: string): boolean => IGNORED_SUBDOMAINS.includes(getLabel(link) ?? '');

/** The organisation whose host a web link names, or one of the app's own with such a host. Any other link has none. */
export const getSubdomain = (link: string): string | undefined => (leadsToWebSite(link) ? undefined : getLabel(link));
