import { differenceInDays } from 'date-fns/differenceInDays';
import type { ResultOf } from 'gql.tada';

import type { LOVED_ONE_QUERY } from './documents';

type Invitations = NonNullable<ResultOf<typeof LOVED_ONE_QUERY>['invitationTokenAndUsage']>;

export type Member = NonNullable<NonNullable<Invitations['invitees']>[number]>;

/** Whoever was removed keeps their seat until they are deleted. */
export const countSeatsLeft = (entitlement: number | null | undefined, memberCount: number) =>
  Math.max(0, (entitlement ?? 0) - memberCount);

/** The day that has begun counts. */
export const countDaysLeft = (deletionAt: string, now = new Date()) =>
  Math.max(0, differenceInDays(deletionAt, now) + 1);
