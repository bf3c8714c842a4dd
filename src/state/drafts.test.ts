import { keyValueStore } from '@/platform/keyValueStore';
import { secureStore } from '@/platform/secureStore';

import { cache } from './cache';
import { createDraft, deleteDraftsAtLogout, restoreDrafts, storeDrafts } from './drafts';
import { CACHED_USER_ID_QUERY } from './personQuery';
import { endLoginSession } from './session';

const signIn = (id: string) => cache.writeQuery({ query: CACHED_USER_ID_QUERY, data: { user: { id } } });

test('a draft written while the user’s ID is loading is visible only to this user', () => {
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

test('after a restart, restores even long drafts for the user who wrote them', async () => {
  const store = jest.spyOn(secureStore, 'set');
  const message = 'Ich schlafe schlecht 😴, 眠れない.\n'.repeat(100);
  const messages = createDraft<Record<string, string>>('messages', {});
  const checkIn = createDraft('checkIn', { feelingIds: [''], note: '' });
  signIn('maya');
  messages.write({ ines: message });
  checkIn.write({ feelingIds: ['calm'], note: 'Slept badly.' });

  await storeDrafts();
  // Simulates the restart, which clears the memory.
  deleteDraftsAtLogout();
  await restoreDrafts();

  expect(messages.read()).toEqual({ ines: message });
  expect(checkIn.read()).toEqual({ feelingIds: ['calm'], note: 'Slept badly.' });
  signIn('jonas');
  expect(messages.read()).toEqual({});

  const parts = store.mock.calls;
  expect(Math.max(...parts.map(([, part]) => Buffer.byteLength(part)))).toBeLessThanOrEqual(2048);
  // Each part must be valid text on its own. If an emoji were split between two parts, the secure store would lose it.
  expect(parts.every(([, part]) => Buffer.from(part).toString() === part)).toBe(true);
  expect(await Promise.all(parts.map(([key]) => secureStore.get(key)))).toEqual(parts.map(() => null));
  expect(await keyValueStore.keys()).toEqual([]);
});
