import { useEffect } from 'react';

import { logException } from '@/app/logging';

import { lazyHomeComponents } from './lazyHomeComponents';

/** Preloads the Home tab’s components, because one of them, the downloads view, is needed offline. */
export const usePreloadHomeComponents = () => {
  useEffect(() => {
    lazyHomeComponents.load().catch(logException);
  }, []);
};
