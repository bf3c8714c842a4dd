import type { Feature } from '../feature';
import { dailyContent } from './dailyContent';
import { dailySelection } from './dailySelection';

export const home: Feature[] = [
  dailyContent,
  dailySelection,
  { flags: { 'show-quotes-for-locales-mobile': ['en-GB', 'en-US', 'en-AU'] } },
];
