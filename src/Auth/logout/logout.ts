import type { VariablesOf } from 'gql.tada';

import { LocalStoreKey, multiRemove, setBoolean } from '@/app/localstorage';
import { logException } from '@/app/logging';
import { secureRemoveItem, SecureStoreKey } from '@/app/secureStorage';
import { track } from '@/app/tracking/track';
import { clearAssistantMessages } from '@/Assistant/core';
import { showToast } from '@/design/Toast';
import { i18n } from '@/localisation';
import { cacheFile } from '@/platform/cacheFile';
import { crashReports } from '@/platform/crashReports';
import { forgetToken } from '@/platform/pageTokens';
import { cache, getObjectsToPersist } from '@/state/cache';
import { forgetDrafts } from '@/state/drafts';
import { saveSignOut } from '@/state/persistence';
import { endSession } from '@/state/session';
import { clearPractitionerFilters } from '@/Talk/core';

import { type LOGOUT_MUTATION, USER_AUTH_QUERY } from '../documents';
import { getIsAuthenticated } from '../getIsAuthenticated';
import { getUserAuthMethod } from '../getUserAuthMethod';
import { UserAuthenticationMethodOptions } from '../types';
import { finishBeforeNext } from './removals';

/** Why somebody was signed out. */
export const LogoutReason = {
  INVALID_TOKEN: 'invalid-token',
  SSO_FAILED_SILENT_REFRESH: 'sso-failed-silent-refresh',
  DROPDOWN_CLICKED: 'user-dropdown-clicked',
} as const;

export type LogoutReason = (typeof LogoutReason)[keyof typeof LogoutReason];

type Reason = VariablesOf<typeof LOGOUT_MUTATION>;

const markSignedOut = () =>
  cache.writeQuery({
    query: USER_AUTH_QUERY,
    data: { app: { __typename: 'AppState', authenticated: false, userAuthMethod: null } },
  });

const emptyCache = () => {
  endSession();
  forgetToken();
  cache.restore(getObjectsToPersist(cache.extract()));
};

const attempt = (step: () => void) => {
  try {
    step();
    return true;
  } catch (error) {
    logException(error);
    return false;
  }
};

/** At once: whoever comes next must not find this one. Each step runs whatever became of those before. */
const forgetPerson = () =>
  // The coach keeps unsent words by the person's name, which goes with the cache.
  [markSignedOut, clearAssistantMessages, emptyCache, () => crashReports.setUser(null), clearPractitionerFilters]
    .map(attempt)
    .every(Boolean);

const removeSettings = async (method: ReturnType<typeof getUserAuthMethod>) => {
  const isByPassword = (await method) === UserAuthenticationMethodOptions.CREDENTIALS;
  try {
    await Promise.all([
      // An older version hasn't noted it at the sign-in.
      isByPassword ? secureRemoveItem(SecureStoreKey.UserToken) : setBoolean(LocalStoreKey.SingleSignOnUsed, true),
      multiRemove([LocalStoreKey.GroupId, LocalStoreKey.Subdomain, LocalStoreKey.CurrentSearch]),
    ]);
    return true;
  } catch (error) {
    logException(error);
    return false;
  }
};

/** Leaves nothing of the person behind but their downloads. False when nobody was signed in or something stayed. */
export const logout = async (reason: Reason): Promise<boolean> => {
  const isSignedIn = getIsAuthenticated();
  const method = getUserAuthMethod();
  const isForgotten = isSignedIn && forgetPerson();
  // A request that had no token any more may have signed them out just before.
  if (!reason.logOutForced) forgetDrafts();
  if (!isSignedIn) return false;
  track('logout-successful', { ...reason });
  if (reason.logOutForced) showToast({ text: i18n.t('shared:errors.messages.signed_out') });
  // The cache is written first. Should the app end then, the next start finds nobody signed in and removes the token.
  const [, areSettingsRemoved] = await Promise.all([saveSignOut(), finishBeforeNext(removeSettings(method))]);
  return isForgotten && areSettingsRemoved;
};

/** Signs out here whoever has signed out in another window. What is stored may be the next person's by now. */
export const followOtherWindows = () =>
  cacheFile.onTaken(() => {
    if (!getIsAuthenticated()) return;
    forgetPerson();
    forgetDrafts();
  });
