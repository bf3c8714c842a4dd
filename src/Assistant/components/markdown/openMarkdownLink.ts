import { openUrl } from '@/app/navigation/openUrl';
import { track } from '@/app/tracking';

/** Adds a query parameter which shows that the link was opened from the AI coach's reply. */
export const addCoachReferrer = (url: string) => {
  const [, address = '', fragment = ''] = /^([^#]*)(.*)$/s.exec(url) ?? [];
  return `${address}${address.includes('?') ? '&' : '?'}referrer=qiro${fragment}`;
};

export const openMarkdownLink = (url: string) => {
  track('qiro-url-clicked', { source: 'ai-coach-chatbot-ui', url });
  // Phone numbers and email addresses get no query string, because it would make them invalid.
  return openUrl(/^(mailto|tel|sms):/i.test(url) ? url : addCoachReferrer(url));
};
