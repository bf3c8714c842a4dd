import { LocalStoreKey, multiSet } from '@/app/localstorage';
import { logException } from '@/app/logging';
import { waitForRemovals } from '@/Auth/logout/removals';

interface Organisation {
  groupId: string;
  subdomain: string;
}

/** Together: one of them alone would lead into another organisation than the screens name. */
export const storeOrganisation = async ({ groupId, subdomain }: Organisation): Promise<void> => {
  await waitForRemovals();
  await multiSet([
    [LocalStoreKey.GroupId, groupId],
    [LocalStoreKey.Subdomain, subdomain],
  ]);
};

/** A link also signs in where no organisation is known yet, or another, and the signed-in app relies on it. Never fails. */
export const keepOrganisation = async ({
  groupId,
  subdomain,
}: {
  [Key in keyof Organisation]?: string | null;
}): Promise<void> => {
  if (groupId && subdomain) await storeOrganisation({ groupId, subdomain }).catch(logException);
};
