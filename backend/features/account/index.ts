import type { BackendFeature } from '../feature';
import { accountDeletionFeature } from './accountDeletionFeature';
import { guestInvitationsFeature } from './guestInvitationsFeature';
import { passwordFeature } from './passwordFeature';

export const accountFeatures: BackendFeature[] = [
  accountDeletionFeature,
  guestInvitationsFeature,
  passwordFeature,
  { flags: { 'plus-one': true, 'show-in-app-language-picker-mobile': true } },
];
