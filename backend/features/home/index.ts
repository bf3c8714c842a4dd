import type { Feature } from '../feature';

export const home: Feature = {
  flags: { 'show-quotes-for-locales-mobile': ['en-GB', 'en-US', 'en-AU'] },
  main: { User: { focusAreaSelection: () => null } },
};
