import { useEffect } from 'react';

import { logException } from '@/app/logging';

import { later } from './later';

/** Whoever loses the connection is led to the downloads, which a browser couldn't fetch then. */
export const useHomeAhead = () => {
  useEffect(() => {
    later.load().catch(logException);
  }, []);
};
