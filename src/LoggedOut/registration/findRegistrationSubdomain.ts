import { getItem, LocalStoreKey } from '@/app/localstorage';
import { logException } from '@/app/logging';
import { getLaunchLink, getSubdomain } from '@/app/navigation/deeplinks';

const readStoredSubdomain = () =>
  getItem(LocalStoreKey.TempSubdomain).catch((error: unknown) => {
    logException(error);
    return null;
  });

/**
 * The organisation on whose host the registration link lies. When the link has just started the app, it may not have
 * been stored yet, and what is stored may be an earlier link's.
 */
export const findRegistrationSubdomain = async (registrationToken: string): Promise<string | undefined> => {
  const firstLink = (await getLaunchLink()) ?? '';
  const firstSubdomain = getSubdomain(firstLink);
  if (firstSubdomain && firstLink.includes(registrationToken)) return firstSubdomain;
  return (await readStoredSubdomain()) || firstSubdomain;
};
