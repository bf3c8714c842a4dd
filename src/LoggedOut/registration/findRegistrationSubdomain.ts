import { getItem, LocalStoreKey } from '@/app/localstorage';
import { logException } from '@/app/logging';
import { getLaunchLink, getSubdomain } from '@/app/navigation/deeplinks';

const readStoredSubdomain = () =>
  getItem(LocalStoreKey.TempSubdomain).catch((error: unknown) => {
    logException(error);
    return null;
  });

/**
 * Returns the subdomain of a registration link. The link that launched the app has priority, because the stored
 * subdomain may belong to an earlier link.
 */
export const findRegistrationSubdomain = async (registrationToken: string): Promise<string | undefined> => {
  const firstLink = (await getLaunchLink()) ?? '';
  const firstSubdomain = getSubdomain(firstLink);
  if (firstSubdomain && firstLink.includes(registrationToken)) return firstSubdomain;
  return (await readStoredSubdomain()) || firstSubdomain;
};
