import { useSyncExternalStore } from 'react';

import { logException } from '@/app/logging';
import { keyValueStore } from '@/platform/keyValueStore';
import { createListenerSet } from '@/platform/live';
import { secureStore } from '@/platform/secureStore';

import { cache } from './cache';
import { CACHED_USER_ID_QUERY } from './personQuery';
import { memoizePerLoginSession } from './session';

/** Input that hasn't been submitted yet, by draft name. The values must be serialisable. */
type Drafts = Map<string, unknown>;

const draftsByUserId = new Map<string, Drafts>();

/** Drafts that were written before the user's ID was cached. */
const getDraftsWithoutUser = memoizePerLoginSession((): Drafts => new Map());

/** Returns the current user's drafts. They survive a forced logout, and no other user can read them. */
const getOwnDrafts = () => {
  const draftsWithoutUser = getDraftsWithoutUser();
  const userId = cache.readQuery({ query: CACHED_USER_ID_QUERY })?.user?.id;
  if (!userId) return draftsWithoutUser;
  const drafts: Drafts = draftsByUserId.get(userId) ?? new Map();
  draftsByUserId.set(userId, drafts);
  for (const [name, value] of draftsWithoutUser) drafts.set(name, value);
  draftsWithoutUser.clear();
  return drafts;
};

const changeListeners = createListenerSet<void>();

const namesKeptAtLogout = new Set<string>();

/**
 * Creates a draft, which keeps the user's input until the server has saved it. All open forms share the draft. Pass the
 * draft to the form's sender, which then clears it. Otherwise a reopened form could submit the same input again. With
 * `isKeptAtLogout`, the draft is available again if the same user signs in before the app is closed.
 */
export const createDraft = <Value>(name: string, emptyValue: Value, { isKeptAtLogout = false } = {}) => {
  if (isKeptAtLogout) namesKeptAtLogout.add(name);
  const savedListeners = createListenerSet<boolean>();

  return {
    read: () => (getOwnDrafts().get(name) ?? emptyValue) as Value,
    write(value: Value) {
      getOwnDrafts().set(name, value);
      changeListeners.notify();
    },
    clear() {
      getOwnDrafts().delete(name);
      changeListeners.notify();
    },
    /**
     * Adds a listener for the moment when the server has saved the input, so that open screens with the same input can
     * close. The listener gets `true` if the user is looking at the submitted form, which then shows the result itself.
     */
    onFormSaved: savedListeners.add,
    notifyFormSaved: savedListeners.notify,
  };
};

export type Draft<Value> = ReturnType<typeof createDraft<Value>>;

export const useDraft = <Value>({ read, write }: Draft<Value>) =>
  [useSyncExternalStore(changeListeners.add, read), write] as const;

/** The drafts are stored in `secureStore`. This setting in `keyValueStore` lists their keys. */
const STORED_KEYS_SETTING = 'stored-drafts';

/** Matches up to 500 characters, because some phones refuse values over 2 KB. A character has up to 4 bytes. */
const PARTS = /.{1,500}/gsu;

const readStoredKeys = async (): Promise<string[]> =>
  JSON.parse((await keyValueStore.get(STORED_KEYS_SETTING)) ?? '[]');

export const deleteStoredDrafts = async () => {
  const keys = await readStoredKeys();
  if (keys.length === 0) return;
  await Promise.all(keys.map(secureStore.remove));
  await keyValueStore.remove(STORED_KEYS_SETTING);
};

/** Stores the drafts for the next start. Call this before the app restarts itself. */
export const storeDrafts = async () => {
  await deleteStoredDrafts();
  // Drafts that were written before the user's ID was cached aren't in `draftsByUserId` yet. `getOwnDrafts` adds them.
  getOwnDrafts();
  const drafts = [...draftsByUserId].filter(([, { size }]) => size > 0).map(([userId, own]) => [userId, [...own]]);
  if (drafts.length === 0) return;
  const entries = JSON.stringify(drafts)
    .match(PARTS)!
    .map((part, index) => [`${STORED_KEYS_SETTING}-${index}`, part] as const);
  // Stored first, so that the parts can be deleted even if the app ends before all of them are stored.
  await keyValueStore.set(STORED_KEYS_SETTING, JSON.stringify(entries.map(([key]) => key)));
  for (const [key, part] of entries) await secureStore.set(key, part);
};

const takeStoredDrafts = async () => {
  const keys = await readStoredKeys();
  if (keys.length === 0) return;
  // If the secure store fails here, the drafts stay stored for the next start.
  const parts = await Promise.all(keys.map(secureStore.get));
  try {
    const stored: [userId: string, drafts: [name: string, value: unknown][]][] = JSON.parse(parts.join(''));
    for (const [userId, drafts] of stored) draftsByUserId.set(userId, new Map(drafts));
  } finally {
    await deleteStoredDrafts();
  }
};

/** Restores the drafts from before a restart, and deletes the stored copy. */
export const restoreDrafts = () => takeStoredDrafts().catch(logException);

/** Deletes all drafts except those with `isKeptAtLogout`. */
export const deleteDraftsAtLogout = () => {
  for (const drafts of draftsByUserId.values())
    for (const name of drafts.keys()) if (!namesKeptAtLogout.has(name)) drafts.delete(name);
};
