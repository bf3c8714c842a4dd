import { cache } from './cache';
import { PERSON_QUERY } from './personQuery';

const allDrafts: Map<string, unknown>[] = [];

/**
 * Gives what the person has begun to write, made when it's first asked for. It's in memory alone, and outlives a sign-out
 * that they didn't ask for: nobody else gets it.
 */
export const createDrafts = <Drafts>(create: () => Drafts): (() => Drafts) => {
  const drafts = new Map<string, Drafts>();
  allDrafts.push(drafts);
  return () => {
    const personId = cache.readQuery({ query: PERSON_QUERY })?.user?.id;
    // Kept without a name, it could reach the next person.
    if (!personId) return create();
    const own = drafts.get(personId) ?? create();
    drafts.set(personId, own);
    return own;
  };
};

/** Whether somebody has written something that isn't sent yet. */
export const hasDrafts = () =>
  allDrafts.some((drafts) => [...drafts.values()].some((own) => own instanceof Map && [...own.values()].some(Boolean)));

export const forgetDrafts = () => {
  for (const drafts of allDrafts) drafts.clear();
};
