import { openUrl } from '@/app/navigation/openUrl';
import { track } from '@/app/tracking';

/** Says where somebody comes from. */
export const addReferrer = (url: string) => {
  const [, address = '', fragment = ''] = /^([^#]*)(.*)$/s.exec(url) ?? [];
  return `${address}${address.includes('?') ? '&' : '?'}referrer=qiro${fragment}`;
};

export const openMarkdownLink = (url: string) => {
  track('qiro-url-clicked', { source: 'ai-coach-chatbot-ui', url });
  // A number or an address with more behind it is another one.
  return openUrl(/^(mailto|tel|sms):/i.test(url) ? url : addReferrer(url));
};
