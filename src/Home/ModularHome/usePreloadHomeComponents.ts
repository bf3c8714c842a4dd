import { useEffect } from 'react';

import { logException } from '@/app/logging';

import { lazyHomeComponents } from './lazyHomeComponents';

/** Preloads the downloads view, because a browser can't fetch the view's code while offline. */
export const usePreloadHomeComponents = () => {
  useEffect(() => {
    lazyHomeComponents.load().catch(logException);
  }, []);
};
