import { LocalStoreKey, setItem } from '@/app/localstorage';
import { logException } from '@/app/logging';
import { trackUtmParamsIfAvailable } from '@/app/tracking';
import { getIsAuthenticated } from '@/Auth';
import { WEB_DOMAIN, WEB_SCHEME } from '@/env';

import { openInAppBrowser } from '../openUrl';
import { parseLink } from '../parseLink';
import { followLink } from './followLink';
import { getSubdomain, leadsToWebSite } from './getSubdomain';
import { handleLoggedOutDeeplink } from './handleLoggedOutDeeplink';

/** Some of the service's web links are no screens of the app: its own sites, and invitations to sign up. */
const getWebPage = (link: string): string | undefined => {
  if (leadsToWebSite(link)) return link;
  const subdomain = getSubdomain(link);
  const token = new URLSearchParams(parseLink(link).search).get('invite_token');
  if (!subdomain || !token) return undefined;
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
