import { useEffect, useState } from 'react';

import { getItem, LocalStoreKey } from '@/app/localstorage';
import { logException } from '@/app/logging';

/** The organisation that a screen was opened for, else the one kept on the device. Empty until that has been read. */
export const useOwnSubdomain = (given = ''): string => {
  const [stored, setStored] = useState('');

  useEffect(() => {
    if (!given) getItem(LocalStoreKey.Subdomain).then((subdomain) => setStored(subdomain ?? ''), logException);
  }, [given]);

  return given || stored;
};
