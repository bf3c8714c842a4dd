import { LocalStoreKey, multiGet, multiSet } from '@/app/localstorage';
import { logException } from '@/app/logging';

interface Member {
  groupId?: string | null;
  subdomain?: string | null;
}

/** A link also signs in where nobody has named an organisation yet, and the signed-in app relies on it. Never fails. */
export const keepOrganisation = async ({ groupId, subdomain }: Member): Promise<void> => {
  if (!groupId || !subdomain) return;
  try {
    const stored = await multiGet([LocalStoreKey.GroupId, LocalStoreKey.Subdomain]);
    if (stored.every(([, value]) => value)) return;
    await multiSet([
      [LocalStoreKey.GroupId, groupId],
      [LocalStoreKey.Subdomain, subdomain],
    ]);
  } catch (error) {
    logException(error);
  }
};
