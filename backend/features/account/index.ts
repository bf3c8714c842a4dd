import type { Feature } from '../feature';
import { deletion } from './deletion';
import { guests } from './guests';
import { password } from './password';

export const account: Feature[] = [
  deletion,
  guests,
  password,
  { flags: { 'plus-one': true, 'show-in-app-language-picker-mobile': true } },
];
