import { cache } from './cache';
import { createDraft } from './drafts';
import { CACHED_USER_ID_QUERY } from './personQuery';
import { endLoginSession } from './session';

const signIn = (id: string) => cache.writeQuery({ query: CACHED_USER_ID_QUERY, data: { user: { id } } });

test('keeps a draft for its user although it was written before the user’s ID was loaded', () => {
  const draft = createDraft('note', '');
  draft.write('Slept badly.');
  signIn('maya');
  expect(draft.read()).toBe('Slept badly.');

  endLoginSession();
  signIn('jonas');
  expect(draft.read()).toBe('');
  endLoginSession();
  signIn('maya');
  expect(draft.read()).toBe('Slept badly.');
});
