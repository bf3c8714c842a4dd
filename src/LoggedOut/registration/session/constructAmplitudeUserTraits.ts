import type { ResultOf } from 'gql.tada';

import type { AnalyticsUserTraits } from '@/app/tracking';
import { device } from '@/platform/device';

import type { GET_USER_TRAITS } from './documents';

export type UserTraits = NonNullable<ResultOf<typeof GET_USER_TRAITS>['user']>;

/** What analytics learn of a person at the registration. */
export const constructAmplitudeUserTraits = (user: UserTraits): AnalyticsUserTraits => ({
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
  timezone: user.timezone || device.timeZone(),
  identifiedAsLineManager: user.isLineManager,
});
