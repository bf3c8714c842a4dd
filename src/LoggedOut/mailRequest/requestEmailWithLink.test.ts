import { LocalStoreKey, setItem } from '@/app/localstorage';

import { requestEmailWithLink } from './requestEmailWithLink';

test('throws an error if the server’s response to an email request names no recipient', async () => {
  await setItem(LocalStoreKey.GroupId, 'organisation-harbourpine');
  expect(await requestEmailWithLink(async ({ emailAddress }) => emailAddress, 'maya@home.example')).toBe(
    'maya@home.example',
  );
  await expect(requestEmailWithLink(async () => null, 'maya@home.example')).rejects.toThrow('no mail');
});
