import type { BackendFeature } from '../feature';
import { accountDeletion } from './accountDeletion';
import { guestInvitations } from './guestInvitations';
import { password } from './password';

export const account: BackendFeature[] = [
  accountDeletion,
  guestInvitations,
  password,
  { flags: { 'plus-one': true, 'show-in-app-language-picker-mobile': true } },
];
