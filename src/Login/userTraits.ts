import type { ResultOf } from 'gql.tada';

import type { AnalyticsUserTraits } from '@/app/tracking';
import type { JsonValue } from '@/platform/contract';
import { device } from '@/platform/device';
import type { AuthStatus } from '@/Services';

import { readCoachEntitlement } from './readCoachEntitlement';
import type { GET_USER_TRAITS } from './userTraitsQuery';

/** Result of any sign-in mutation. Each mutation returns only some of the optional fields. */
export interface SuccessfulSignIn {
  status: AuthStatus.SUCCESS;
  id: string;
  token: string;
  activationDate?: string | null;
  groupId?: string | null;
  subdomain?: string | null;
  createdAt?: string | null;
  firstName?: string | null;
  lastName?: string | null;
  groupName?: string | null;
  clientTier?: string | null;
  email?: string | null;
  departmentName?: string | null;
  departmentId?: string | null;
  locationName?: string | null;
  locationId?: string | null;
  userType?: { name: string | null } | null;
  permissions?: { value: string | null } | null;
  timezone?: string | null;
  abTestCohorts?: unknown;
  isLineManager?: boolean | null;
  qiroEntitlement?: { value: string | null } | null;
}

export const getFeatureFlagUser = (record: SuccessfulSignIn, subdomain: string | null) => ({
  userId: record.id,
  subdomain,
  locationId: record.locationId,
  departmentId: record.departmentId,
  qiroEntitlement: readCoachEntitlement(record.qiroEntitlement),
});

/** Returns the analytics traits of a user who has signed in to an existing account. */
export const constructTraitsFromAuthPayload = (record: SuccessfulSignIn): AnalyticsUserTraits => ({
  activationDate: record.activationDate,
  uuid: record.id,
  groupId: record.groupId,
  subdomain: record.subdomain,
  createdAt: record.createdAt,
  firstName: record.firstName,
  lastName: record.lastName,
  client: record.groupName,
  clientTier: record.clientTier,
  email: record.email,
  department: record.departmentName,
  departmentId: record.departmentId,
  location: record.locationName,
  locationId: record.locationId,
  userType: record.userType?.name ?? undefined,
  accessType: record.permissions?.value?.toLowerCase(),
  timezone: record.timezone || device.getTimeZone(),
  abTests: record.abTestCohorts as JsonValue | undefined,
  identifiedAsLineManager: record.isLineManager,
});

type User = NonNullable<ResultOf<typeof GET_USER_TRAITS>['user']>;

/** Returns the analytics traits of a user who has just created an account. */
export const constructAmplitudeUserTraits = (user: User): AnalyticsUserTraits => ({
  uuid: user.id,
  createdAt: user.createdAt,
  activationDate: user.activationDate,
  firstName: user.firstName,
  lastName: user.lastName,
  userType: user.userType?.name,
  groupId: user.group?.id,
  subdomain: user.group?.subdomain,
  client: user.group?.name,
  department: user.departmentData?.name,
  departmentId: user.departmentData?.id,
  location: user.locationData?.name,
  locationId: user.locationData?.id,
  accessType: user.permissions?.value?.toLowerCase() || undefined,
  timezone: user.timezone || device.getTimeZone(),
  identifiedAsLineManager: user.isLineManager,
});
