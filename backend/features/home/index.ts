import type { BackendFeature } from '../feature';
import { dailyContentFeature } from './dailyContentFeature';
import { dailySelectionFeature } from './dailySelectionFeature';

export const homeFeatures: BackendFeature[] = [
  dailyContentFeature,
  dailySelectionFeature,
  { flags: { 'show-quotes-for-locales-mobile': ['en-GB', 'en-US', 'en-AU'] } },
];
