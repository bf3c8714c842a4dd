import { differenceInDays } from 'date-fns/differenceInDays';
import type { ResultOf } from 'gql.tada';

import type { LOVED_ONE_QUERY } from './documents';

type Invitations = NonNullable<ResultOf<typeof LOVED_ONE_QUERY>['invitationTokenAndUsage']>;

export type InvitedMember = NonNullable<NonNullable<Invitations['invitees']>[number]>;

/**
 * Returns how many more people the user can invite. A removed member takes up a place until the member's account is
 * deleted.
 */
export const countInvitationsLeft = (entitlement: number | null | undefined, memberCount: number) =>
  Math.max(0, (entitlement ?? 0) - memberCount);

/** Returns the days until a removed member's account is deleted. Part of a day counts as a whole day. */
export const countDaysUntilDeletion = (deletionAt: string, now = new Date()) =>
  Math.max(0, differenceInDays(deletionAt, now) + 1);
