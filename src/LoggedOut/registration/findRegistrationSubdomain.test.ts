import { LocalStoreKey, removeItem, setItem } from '@/app/localstorage';
import { WEB_DOMAIN } from '@/env';
import { keyValueStore } from '@/platform/keyValueStore';
import { links } from '@/platform/links';

import { findRegistrationSubdomain } from './findRegistrationSubdomain';

const link = (token: string) => `http://harbourpine.${WEB_DOMAIN}/register?registrationToken=${token}`;

test.each([
  ['uses the stored subdomain when no link launched the app', null, 'quietfield', 'quietfield'],
  ['uses the stored subdomain when another link launched the app', link('older'), 'quietfield', 'quietfield'],
  [
    'prefers the subdomain of the link that launched the app to the stored one',
    link('newest'),
    'quietfield',
    'harbourpine',
  ],
  ['uses the subdomain of another link when none is stored', link('older'), null, 'harbourpine'],
  ['finds nothing without a link or a stored subdomain', null, null, undefined],
])('finds the organisation’s subdomain for a registration: %s', async (_, firstLink, stored, found) => {
  jest.spyOn(links, 'getCachedInitialLink').mockResolvedValue(firstLink);
  if (stored) await setItem(LocalStoreKey.TempSubdomain, stored);
  else await removeItem(LocalStoreKey.TempSubdomain);
  expect(await findRegistrationSubdomain('newest')).toBe(found);
});

test('uses the subdomain of the link that launched the app when the stored subdomain can’t be read', async () => {
  jest.spyOn(links, 'getCachedInitialLink').mockResolvedValue(link('older'));
  jest.spyOn(keyValueStore, 'get').mockRejectedValueOnce(new Error('The store is broken.'));
  expect(await findRegistrationSubdomain('newest')).toBe('harbourpine');
});
