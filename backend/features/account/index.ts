import type { Feature } from '../feature';

export const account: Feature = {
  flags: { 'plus-one': true, 'show-in-app-language-picker-mobile': true },
};
