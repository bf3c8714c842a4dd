import type { BackendFeature } from '../feature';
import { exploreLibrary } from './exploreLibrary';
import { librarySearch } from './search';

export const explore: BackendFeature[] = [
  exploreLibrary,
  librarySearch,
  { flags: { 'show-search-mobile-for-locales': ['en-GB', 'en-US', 'en-AU'] } },
];
