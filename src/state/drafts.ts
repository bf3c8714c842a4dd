import { useSyncExternalStore } from 'react';

import { createListenerSet } from '@/platform/live';

import { cache } from './cache';
import { CACHED_USER_ID_QUERY } from './personQuery';
import { createSessionValueGetter } from './session';

/** Input that hasn't been submitted yet, by draft name. The values must be serialisable. */
type Drafts = Map<string, unknown>;

const draftsByUserId = new Map<string, Drafts>();

/** Drafts that were written before the user's ID was cached. */
const getDraftsWithoutUser = createSessionValueGetter((): Drafts => new Map());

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

/**
 * Creates a draft, which keeps the user's input until it is saved. All open forms share it. Pass the draft to the form's
 * sender, which clears it when the input was saved. Otherwise a reopened form could submit the same input again.
 */
export const createDraft = <Value>(name: string, emptyValue: Value) => {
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
     * Adds a listener for the moment when the draft was saved, so that open screens with the same input can close. The
     * listener gets `true` if a visible form shows the result.
     */
    onSaved: savedListeners.add,
    notifySaved: savedListeners.notify,
  };
};

export type Draft<Value> = ReturnType<typeof createDraft<Value>>;

export const useDraft = <Value>({ read, write }: Draft<Value>) =>
  [useSyncExternalStore(changeListeners.add, read), write] as const;

const isText = (value: unknown) => typeof value === 'string';

/** Whether a draft is a text, or contains only texts, such as the messages to several practitioners. */
const isUnsentText = (draft: unknown) => {
  const texts = isText(draft) ? [draft] : Object.values(Object(draft));
  return texts.every(isText) && texts.some(Boolean);
};

/** Whether the user has unsent texts, which a restart of the app would delete. Ignores what is quick to enter again. */
export const hasUnsentTexts = () =>
  [...draftsByUserId.values()].some((drafts) => [...drafts.values()].some(isUnsentText));

export const deleteAllDrafts = () => draftsByUserId.clear();
