import type { BackendFeature } from '../feature';
import { dailyContent } from './dailyContent';
import { dailySelection } from './dailySelection';

export const home: BackendFeature[] = [
  dailyContent,
  dailySelection,
  { flags: { 'show-quotes-for-locales-mobile': ['en-GB', 'en-US', 'en-AU'] } },
];
