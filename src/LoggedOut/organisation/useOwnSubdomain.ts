import { useEffect, useState } from 'react';

import { getItem, LocalStoreKey } from '@/app/localstorage';
import { logException } from '@/app/logging';

/**
 * The organisation that a screen was opened for, else the one kept on the device. Nothing until that has been read, and
 * empty when there is none. `onMissing` stays the same function.
 */
export const useOwnSubdomain = (given?: string, onMissing?: () => void): string | undefined => {
  const [stored, setStored] = useState<string>();

  useEffect(() => {
    if (given) return;
    void getItem(LocalStoreKey.Subdomain)
      .catch(logException)
      .then((subdomain) => {
        setStored(subdomain || '');
        if (!subdomain) onMissing?.();
      });
  }, [given, onMissing]);

  return given || stored;
};
