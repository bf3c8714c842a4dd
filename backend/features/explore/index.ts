import type { BackendFeature } from '../feature';
import { exploreLibraryFeature } from './exploreLibraryFeature';
import { librarySearchFeature } from './search';

export const exploreFeatures: BackendFeature[] = [
  exploreLibraryFeature,
  librarySearchFeature,
  { flags: { 'show-search-mobile-for-locales': ['en-GB', 'en-US', 'en-AU'] } },
];
