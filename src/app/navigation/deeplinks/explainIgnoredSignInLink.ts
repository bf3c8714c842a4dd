import { getIsAuthenticated } from '@/Auth';
import { showToast } from '@/design/Toast';
import { i18n } from '@/localisation';

import { openScreenOfLink, isLinkToSignIn } from './openScreenOfLink';

/** Longer than for other messages, because the user needs time to press this one. */
const VISIBILITY_MS = 8000;

/**
 * Shows a message if a sign-in link can’t open because a user is already signed in. Pressing the message opens the
 * menu, where the user can log out.
 */
export const explainIgnoredSignInLink = (link: string): void => {
  if (!getIsAuthenticated() || !isLinkToSignIn(link)) return;
  showToast({
    type: 'info',
    text: i18n.t('navigation:links.already_signed_in'),
    visibilityTime: VISIBILITY_MS,
    onPress: () => openScreenOfLink('/account'),
  });
};
