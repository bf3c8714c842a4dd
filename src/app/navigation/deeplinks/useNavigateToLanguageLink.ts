import { useEffect } from 'react';

import { logException } from '@/app/logging';
import { links } from '@/platform/links';

import { followLink } from './followLink';

const PATH = '/account#select-language';

let isHandled = false;

/**
 * Opens the language screen when its link started the app. The screen comes only with its flag, too late for the
 * container. Once in a run: a change of language starts the screens anew.
 */
export const useNavigateToLanguageLink = (isThere: boolean): void => {
  useEffect(() => {
    if (!isThere || isHandled) return;
    isHandled = true;
    links.initialLink().then((link) => {
      if (link?.endsWith(PATH)) followLink(PATH);
    }, logException);
  }, [isThere]);
};
