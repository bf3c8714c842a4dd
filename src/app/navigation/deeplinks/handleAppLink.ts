import { LocalStoreKey, setItem } from '@/app/localstorage';
import { logException } from '@/app/logging';
import { trackUtmParamsIfAvailable } from '@/app/tracking';
import { getIsAuthenticated } from '@/Auth';
import { IGNORED_SUBDOMAINS, WEB_DOMAIN, WEB_SCHEME } from '@/env';

import { openInAppBrowser } from '../openUrl';
import { parseLink } from '../parseLink';
import { followLink } from './followLink';
import { getSubdomain } from './getSubdomain';
import { handleLoggedOutDeeplink } from './handleLoggedOutDeeplink';

/** Some of the service's web links are no screens of the app: its own sites, and invitations to sign up. */
const getWebPage = (link: string): string | undefined => {
  const subdomain = getSubdomain(link);
  if (!subdomain) return undefined;
  if (IGNORED_SUBDOMAINS.includes(subdomain)) return link;
  const token = new URLSearchParams(parseLink(link).search).get('invite_token');
  if (!token) return undefined;
  return `${WEB_SCHEME}://${subdomain}.${WEB_DOMAIN}/signup?invite_token=${encodeURIComponent(token)}`;
};

const handle = async (link: string) => {
  const { pathname, search } = parseLink(link);
  const isAuthenticated = getIsAuthenticated();
  trackUtmParamsIfAvailable({ pathname, search });

  const webPage = getWebPage(link);
  if (webPage) {
    await openInAppBrowser(webPage);
    return;
  }
  const subdomain = getSubdomain(link);
  // Without it the link still leads somewhere.
  if (subdomain) await setItem(LocalStoreKey.TempSubdomain, subdomain).catch(logException);
  if (!isAuthenticated) handleLoggedOutDeeplink({ pathname, search });
  followLink(link);
};

/** Follows a link that arrives while the app runs, from wherever it comes. Never fails. */
export const handleAppLink = (link: string): Promise<void> => handle(link).catch(logException);
