import type { Links } from './contract';
import { createListeners } from './live';

const listeners = createListeners<string>();

const { pathname = '/', search = '', href = '' } = globalThis.location ?? {};
const initialLink = pathname + search === '/' ? null : href;

const isWebLink = (link: string) => /^https?:/i.test(link);

const openTab = (link: string) => void window.open(link, '_blank', 'noopener');

export const links: Links = {
  initialLink: async () => initialLink,
  onLink: listeners.add,
  emit: listeners.tell,
  // Store links belong to phones.
  canOpen: async (link) => /^(https?|mailto|tel|sms):/i.test(link),
  async open(link) {
    if (isWebLink(link)) openTab(link);
    else window.location.assign(link);
  },
  openInAppBrowser: async (link) => openTab(link),
};
