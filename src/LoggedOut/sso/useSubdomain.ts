import { useEffect, useState } from 'react';

import { getItem, LocalStoreKey } from '@/app/localstorage';
import { logException } from '@/app/logging';

/** The organisation that the screen was opened for, else the one that the device remembers. */
export const useSubdomain = (given?: string): string | undefined => {
  const [stored, setStored] = useState<string>();

  useEffect(() => {
    const setSubdomainFromCache = async () => {
      const subdomain = await getItem(LocalStoreKey.Subdomain);
      if (subdomain) setStored(subdomain);
      else {
        logException({
          message: 'Unable to fetch subdomain from local storage or route params',
          route: 'SignInUsingSSO',
        });
      }
    };
    if (!given) setSubdomainFromCache().catch(logException);
  }, [given]);

  return given || stored;
};
