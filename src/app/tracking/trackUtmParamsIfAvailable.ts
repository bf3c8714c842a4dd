import { track } from './track';

const names = {
  utm_campaign: 'utmCampaign',
  utm_source: 'utmSource',
  utm_medium: 'utmMedium',
  utm_term: 'utmTerm',
  utm_content: 'utmContent',
} as const;

const isCampaignParameter = (name: string): name is keyof typeof names => Object.hasOwn(names, name);

/** A text that was never encoded stays as it is. */
const decode = (text: string) => {
  try {
    return decodeURIComponent(text);
  } catch {
    return text;
  }
};

/** Reports which campaign an opened link belongs to, if it names one. `search` begins with "?". */
export const trackUtmParamsIfAvailable = ({ pathname, search }: { pathname: string; search: string }): void => {
  const parameters: Record<string, string> = {};
  for (const piece of search.slice(1).split('&')) {
    const [name = '', value = ''] = piece.split('=');
    if (isCampaignParameter(name)) parameters[names[name]] = decode(value);
  }
  if (Object.keys(parameters).length > 0) track('utm-link-clicked', { ...parameters, path: pathname });
};
