import { Colors } from '@/design/tokens';
import { links } from '@/platform/links';
import { mail } from '@/platform/mail';
import { settingsPages } from '@/platform/settingsPages';
import { shareSheet } from '@/platform/shareSheet';

import { shieldFromQuickPress } from './quickPresses';

/** The second of two quick presses would open it again, or press what it brings. */
const once =
  <Inputs extends unknown[], Result>(open: (...inputs: Inputs) => Result) =>
  (...inputs: Inputs): Result => {
    shieldFromQuickPress();
    return open(...inputs);
  };

/** What the system opens over the app, or in its place. */
export const outside = {
  /** Hands the link to the system, just as it is written. Links from content go through `openUrl`. */
  openLink: once((link: string) => links.open(link)),
  openWebPage: once((link: string) =>
    links.openInAppBrowser(link, { toolbar: Colors.white, controls: Colors.blue500 }),
  ),
  openInbox: once((cancelLabel: string) => mail.openInbox(cancelLabel)),
  openShareSheet: once((...content: Parameters<typeof shareSheet.open>) => shareSheet.open(...content)),
  get hasSettings() {
    return settingsPages.areAvailable;
  },
  openSettings: once(() => settingsPages.openApp()),
  openNotificationSettings: once(() => settingsPages.openNotifications()),
};
