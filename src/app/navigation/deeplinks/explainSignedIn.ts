import { getIsAuthenticated } from '@/Auth';
import { showToast } from '@/design/Toast';
import { i18n } from '@/localisation';

import { followLink, leadsToSignIn } from './followLink';

/** In milliseconds. There's something to do about it. */
const TIME_TO_READ = 8000;

/**
 * Mails have links to sign in and to set a password, whose screens are gone while somebody is signed in, maybe another
 * person. A press on the sentence leads to the menu, where one logs out.
 */
export const explainSignedIn = (link: string): void => {
  if (!getIsAuthenticated() || !leadsToSignIn(link)) return;
  showToast({
    type: 'info',
    text: i18n.t('navigation:links.already_signed_in'),
    visibilityTime: TIME_TO_READ,
    onPress: () => followLink('/account'),
  });
};
