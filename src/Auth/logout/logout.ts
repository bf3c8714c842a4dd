import type { VariablesOf } from 'gql.tada';

import { LocalStoreKey, multiRemove } from '@/app/localstorage';
import { logException } from '@/app/logging';
import { secureRemoveItem, SecureStoreKey } from '@/app/secureStorage';
import { track } from '@/app/tracking/track';
import { clearAssistantMessages } from '@/Assistant/core';
import { cacheFile } from '@/platform/cacheFile';
import { crashReports } from '@/platform/crashReports';
import { cache, getObjectsToPersist } from '@/state/cache';
import { saveCache, saveNewSession } from '@/state/persistence';
import { endSession } from '@/state/session';
import { clearPractitionerFilters } from '@/Talk/core';

import { type LOGOUT_MUTATION, USER_AUTH_QUERY } from '../documents';
import { getIsAuthenticated } from '../getIsAuthenticated';
import { getUserAuthMethod } from '../getUserAuthMethod';
import { UserAuthenticationMethodOptions } from '../types';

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
  cache.restore(getObjectsToPersist(cache.extract()));
};

const forgetInReports = () => crashReports.setUser(null);

/** Each step runs whatever became of those before, or the next person would find what this one left behind. */
const runAll = async (steps: readonly (() => unknown)[]) => {
  let isDone = true;
  for (const step of steps) {
    try {
      await step();
    } catch (error) {
      logException(error);
      isDone = false;
    }
  }
  return isDone;
};

const cleanUp = async (reason: Reason) => {
  const method = await getUserAuthMethod().catch(() => UserAuthenticationMethodOptions.CREDENTIALS);
  return runAll([
    markSignedOut,
    // Should the app end after this, the next start finds the mark and empties the cache.
    saveCache,
    () => method === UserAuthenticationMethodOptions.CREDENTIALS && secureRemoveItem(SecureStoreKey.UserToken),
    () => multiRemove([LocalStoreKey.GroupId, LocalStoreKey.Subdomain, LocalStoreKey.CurrentSearch]),
    emptyCache,
    saveNewSession,
    forgetInReports,
    () => track('logout-successful', { ...reason }),
    clearAssistantMessages,
    clearPractitionerFilters,
  ]);
};

let running: Promise<boolean> | undefined;

/** Leaves nothing of the person behind but their downloads. False when nobody was signed in or something stayed. */
export const logout = async (reason: Reason): Promise<boolean> => {
  if (running) return running;
  if (!getIsAuthenticated()) return false;
  running = cleanUp(reason).finally(() => {
    running = undefined;
  });
  return running;
};

/** Signs out here whoever has signed out in another window. What is stored may be the next person's by now. */
export const followOtherWindows = () =>
  cacheFile.onTaken(() => {
    if (!getIsAuthenticated()) return;
    void runAll([markSignedOut, emptyCache, forgetInReports, clearAssistantMessages, clearPractitionerFilters]);
  });
