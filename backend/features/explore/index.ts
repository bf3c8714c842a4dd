import type { Feature } from '../feature';
import { library } from './library';
import { searching } from './search';

export const explore: Feature[] = [
  library,
  searching,
  { flags: { 'show-search-mobile-for-locales': ['en-GB', 'en-US', 'en-AU'] } },
];
