import type { AnalyticsUserTraits } from '@/app/tracking';
import type { Json } from '@/platform/contract';
import { device } from '@/platform/device';
import { AuthStatus } from '@/Services';

/** What the sign-ins have in common. Each selects a little more or less of it. */
interface SignInRecord {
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

export type SignInResult = SignInRecord | { status: AuthStatus.ERROR; error: string };

/** What analytics learn of a person at the sign-in. */
export const constructTraitsFromAuthPayload = (result: SignInResult): AnalyticsUserTraits | null => {
  if (result.status !== AuthStatus.SUCCESS) return null;
  return {
    activationDate: result.activationDate,
    uuid: result.id,
    groupId: result.groupId,
    subdomain: result.subdomain,
    createdAt: result.createdAt,
    firstName: result.firstName,
    lastName: result.lastName,
    client: result.groupName,
    clientTier: result.clientTier,
    email: result.email,
    department: result.departmentName,
    departmentId: result.departmentId,
    location: result.locationName,
    locationId: result.locationId,
    userType: result.userType?.name ?? undefined,
    accessType: result.permissions?.value?.toLowerCase(),
    timezone: result.timezone || device.timeZone(),
    abTests: result.abTestCohorts as Json | undefined,
    identifiedAsLineManager: result.isLineManager,
  };
};
