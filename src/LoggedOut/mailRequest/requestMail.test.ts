import { LocalStoreKey, setItem } from '@/app/localstorage';

import { requestMail } from './requestMail';

test('a mail is promised only where the service tells whom it went to', async () => {
  await setItem(LocalStoreKey.GroupId, 'organisation-harbourpine');
  expect(await requestMail(async ({ emailAddress }) => emailAddress, 'maya@home.example')).toBe('maya@home.example');
  await expect(requestMail(async () => null, 'maya@home.example')).rejects.toThrow('no mail');
});
