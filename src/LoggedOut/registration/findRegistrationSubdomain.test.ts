import { LocalStoreKey, removeItem, setItem } from '@/app/localstorage';
import { WEB_DOMAIN } from '@/env';
import { keyValueStore } from '@/platform/keyValueStore';
import { links } from '@/platform/links';

import { findRegistrationSubdomain } from './findRegistrationSubdomain';

const link = (token: string) => `http://harbourpine.${WEB_DOMAIN}/register?registrationToken=${token}`;

test.each([
  ['the stored organisation when the link came later', null, 'quietfield', 'quietfield'],
  ['the stored one when another link started the app', link('older'), 'quietfield', 'quietfield'],
  ['the one of the link that started the app, whatever is still stored', link('newest'), 'quietfield', 'harbourpine'],
  ['the one of the link that started the app when none is stored', link('older'), null, 'harbourpine'],
  ['none when nothing tells it', null, null, undefined],
])('finds %s', async (_, firstLink, stored, found) => {
  jest.spyOn(links, 'initialLink').mockResolvedValue(firstLink);
  if (stored) await setItem(LocalStoreKey.TempSubdomain, stored);
  else await removeItem(LocalStoreKey.TempSubdomain);
  expect(await findRegistrationSubdomain('newest')).toBe(found);
});

test('a store that fails leaves the link that started the app', async () => {
  jest.spyOn(links, 'initialLink').mockResolvedValue(link('older'));
  jest.spyOn(keyValueStore, 'get').mockRejectedValueOnce(new Error('The store is broken.'));
  expect(await findRegistrationSubdomain('newest')).toBe('harbourpine');
});
