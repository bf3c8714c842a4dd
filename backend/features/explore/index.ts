import type { Feature } from '../feature';

export const explore: Feature = {
  flags: { 'show-search-mobile-for-locales': ['en-GB', 'en-US', 'en-AU'] },
};
