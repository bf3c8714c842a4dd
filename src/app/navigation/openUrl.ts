import { WEB_DOMAIN, WEB_SCHEME } from '@/env';
import { links } from '@/platform/links';

import { outside } from './outside';

const webDomain = WEB_DOMAIN.replaceAll('.', '\\.');

/** The app's own links. The support site is an ordinary web site. */
export const URI_PREFIX = new RegExp(`^(${WEB_SCHEME}://(?!support[-.])[\\w-]+\\.${webDomain}/|tevoli://)`);

/** Links come from content and messages too, and any other scheme could run a script or start another app's screen. */
const SYSTEM_SCHEMES = ['mailto', 'tel', 'sms', 'market', 'itms-apps'];

export const canHandleURLInApp = (link: string) => URI_PREFIX.test(link) || link.startsWith('/');

export const addTevoliSchemeIfNeeded = (link: string) => link.replace(/^\//, 'tevoli:///');

/** `skipInAppRouting` is for links on the service's own domain that are web pages. */
export const openUrl = async (link: string, skipInAppRouting = false): Promise<void> => {
  if (canHandleURLInApp(link) && !skipInAppRouting) {
    links.emit(addTevoliSchemeIfNeeded(link));
    return;
  }
  const scheme = /^\s*([a-z-]+):/i.exec(link)?.[1]?.toLowerCase() ?? '';
  if (scheme === 'http' || scheme === 'https') {
    await outside.openWebPage(link);
  } else if (SYSTEM_SCHEMES.includes(scheme) && (await links.canOpen(link))) {
    await outside.openLink(link);
  }
};
