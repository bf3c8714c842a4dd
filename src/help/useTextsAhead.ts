import { useEffect } from 'react';

import { logException } from '@/app/logging';
import HTMLFragment from '@/design/HTMLFragment';

/** Loads what the next screen draws its text with. By then the connection may be gone, and a browser couldn't fetch it. */
export const useTextsAhead = () => {
  useEffect(() => {
    HTMLFragment.load().catch(logException);
  }, []);
};
