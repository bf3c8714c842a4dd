import { logIn } from '../../../../backend/jest/sendGraphqlRequest';
import { startFastTimers } from '../../../../backend/jest/startFastTimers';
import { connectAppToTestBackend } from '../../../../backend/jest/connectAppToTestBackend';
import { SecureStoreKey } from '@/app/secureStorage';
import { startSession } from '@/Auth';
import { secureStore } from '@/platform/secureStore';

import { profileSender } from './profileSender';

test('sends only one email confirmation link when the response to a profile change is lost', async () => {
  const world = await connectAppToTestBackend();
  await secureStore.set(SecureStoreKey.UserToken, await logIn(world));
  await startSession('CREDENTIALS');
  startFastTimers();
  const saved = { firstName: 'Maya', emailAddress: 'maya@harbourpine.example' };
  const values = { firstName: 'May', emailAddress: 'may@home.example' };

  await world.setFaults({ operation: 'updateUser', cut: true }, { operation: 'withUser', status: 502 });
  await expect(profileSender.send({ values, saved })).rejects.toThrow();
  await world.setFaults();
  await profileSender.send({ values: { ...values, firstName: 'Mai' }, saved });

  const { people, mails } = await world.change({});
  expect(people.find(({ id }) => id === 'person-maya')).toMatchObject({ firstName: 'Mai' });
  expect(mails.map(({ to }) => to)).toEqual([values.emailAddress]);
});
