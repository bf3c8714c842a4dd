import { LocalStoreKey, multiSet } from '@/app/localstorage';
import { logException } from '@/app/logging';
import { waitForUserDataRemoval } from '@/Auth/logout/removals';

interface Organisation {
  groupId: string;
  subdomain: string;
}

/**
 * Stores both values in one write. If only one of them were stored, the user would sign in to a different organisation
 * than the app shows.
 */
export const storeOrganisation = async ({ groupId, subdomain }: Organisation): Promise<void> => {
  await waitForUserDataRemoval();
  await multiSet([
    [LocalStoreKey.GroupId, groupId],
    [LocalStoreKey.Subdomain, subdomain],
  ]);
};

/**
 * Stores the organisation that a sign-in returned. A sign-in link may belong to a different organisation than the one
 * that is stored. Never rejects.
 */
export const storeOrganisationIfComplete = async ({
  groupId,
  subdomain,
}: {
  [Key in keyof Organisation]?: string | null;
}): Promise<void> => {
  if (groupId && subdomain) await storeOrganisation({ groupId, subdomain }).catch(logException);
};
