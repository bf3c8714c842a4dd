import { LocalStoreKey, multiSet } from '@/app/localstorage';
import { logException } from '@/app/logging';

interface Member {
  groupId?: string | null;
  subdomain?: string | null;
}

/** A link also signs in where no organisation is known yet, or another, and the signed-in app relies on it. Never fails. */
export const keepOrganisation = async ({ groupId, subdomain }: Member): Promise<void> => {
  if (!groupId || !subdomain) return;
  try {
    await multiSet([
      [LocalStoreKey.GroupId, groupId],
      [LocalStoreKey.Subdomain, subdomain],
    ]);
  } catch (error) {
    logException(error);
  }
};
