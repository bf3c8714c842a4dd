import { LocalStoreKey, setItem } from '@/app/localstorage';

import { requestEmailWithLink } from './requestEmailWithLink';

test('rejects the request for an email when the server returns no recipient', async () => {
  await setItem(LocalStoreKey.GroupId, 'organisation-harbourpine');
  expect(await requestEmailWithLink(async ({ emailAddress }) => emailAddress, 'maya@home.example')).toBe(
    'maya@home.example',
  );
  await expect(requestEmailWithLink(async () => null, 'maya@home.example')).rejects.toThrow('no mail');
});
