import { cache } from './cache';
import { CACHED_USER_ID_QUERY } from './personQuery';

const draftMaps: Map<string, unknown>[] = [];

/**
 * Returns a getter for input that the current user hasn't sent yet. The drafts are only in memory. A forced logout
 * doesn't delete them, and no other user can read them.
 */
export const createUserDraftsGetter = <Drafts>(createEmptyDrafts: () => Drafts): (() => Drafts) => {
  const draftsByUserId = new Map<string, Drafts>();
  draftMaps.push(draftsByUserId);
  return () => {
    const userId = cache.readQuery({ query: CACHED_USER_ID_QUERY })?.user?.id;
    // Drafts without a user ID aren't stored, because the next user could see them.
    if (!userId) return createEmptyDrafts();
    const userDrafts = draftsByUserId.get(userId) ?? createEmptyDrafts();
    draftsByUserId.set(userId, userDrafts);
    return userDrafts;
  };
};

export const hasDrafts = () =>
  draftMaps.some((draftsByUserId) =>
    [...draftsByUserId.values()].some(
      (userDrafts) => userDrafts instanceof Map && [...userDrafts.values()].some(Boolean),
    ),
  );

export const deleteAllDrafts = () => {
  for (const draftsByUserId of draftMaps) draftsByUserId.clear();
};
