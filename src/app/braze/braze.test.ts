import type { ApolloClient } from '@apollo/client';
import { CombinedGraphQLErrors } from '@apollo/client/errors';

import { startSession } from '@/Auth';
import { crashReports } from '@/platform/crashReports';
import { customerMessaging } from '@/platform/customerMessaging';
import { keyValueStore } from '@/platform/keyValueStore';
import { pushMessages } from '@/platform/pushMessages';

import { identifyBrazeUser, sdkAuthenticationErrorCallback } from './brazeIdentity';

const answer = { data: { brazeSdkAuthentication: { brazeJWT: 'signature' } } };
const createClient = (query: () => Promise<unknown>) => ({ query }) as unknown as ApolloClient;
const giving = () => createClient(async () => answer);
const refusing = (message: string) =>
  createClient(() => Promise.reject(new CombinedGraphQLErrors({ errors: [{ message }] })));

const report = jest.spyOn(crashReports, 'captureException').mockImplementation();
const changeUser = jest.spyOn(customerMessaging, 'changeUser').mockImplementation();
const registerPushToken = jest.spyOn(customerMessaging, 'registerPushToken').mockImplementation();
const setSignature = jest.spyOn(customerMessaging, 'setSignature').mockImplementation();

const readReports = () => report.mock.calls.map(([error, context]) => [(error as Error).message, context]);

beforeEach(() => jest.clearAllMocks());

test.each([
  ['the renewed token', () => Promise.resolve('renewed'), 'renewed'],
  ['the stored token while there is no other', () => Promise.reject(new Error('No connection.')), 'stored'],
])('messages go to %s', async (_name, getToken, expected) => {
  await keyValueStore.set('fcmToken', 'stored');
  jest.spyOn(pushMessages, 'token').mockImplementationOnce(getToken);
  await identifyBrazeUser(giving(), 'person-1');
  expect(registerPushToken.mock.calls).toEqual([[expected]]);
  await keyValueStore.remove('fcmToken');
});

test('somebody whose signature cannot be had is identified without, and still reached by push', async () => {
  await identifyBrazeUser(giving(), 'person-1');
  expect(registerPushToken).not.toHaveBeenCalled();

  await keyValueStore.set('fcmToken', 'device-1');
  jest.spyOn(pushMessages, 'token').mockResolvedValueOnce('device-1');
  await identifyBrazeUser(refusing('ServerError'), 'person-1');
  expect(changeUser.mock.calls).toEqual([['person-1', 'signature'], ['person-1']]);
  expect(registerPushToken).toHaveBeenCalledWith('device-1');
  expect(readReports()).toMatchObject([['Failed to Identify Braze User', { tags: { feature: 'braze' } }]]);
});

const handle = (client: ApolloClient, error_code: string) => {
  const event = { error_code, reason: 'refused', signature: 'secret' };
  return sdkAuthenticationErrorCallback(client)(event);
};

test('a refused signature is renewed while somebody is signed in, and never reported', async () => {
  await handle(giving(), '22');
  expect(setSignature).not.toHaveBeenCalled();

  await startSession('CREDENTIALS');
  await handle(giving(), '28');
  expect(setSignature.mock.calls).toEqual([['signature']]);
  expect(report).not.toHaveBeenCalled();

  await handle(giving(), '10');
  expect(setSignature).toHaveBeenCalledTimes(2);
  expect(readReports()).toEqual([
    [
      'Failed to authenticate Braze SDK request. Error Code: 10',
      { tags: { feature: 'braze' }, extra: { 'original error': { error_code: '10', reason: 'refused' } } },
    ],
  ]);
});

test('a refused app token is no failure of the messaging service', async () => {
  await startSession('CREDENTIALS');
  await handle(refusing('UnauthorizedError'), '22');
  expect(report).not.toHaveBeenCalled();
  await handle(refusing('ServerError'), '22');
  expect(readReports()).toMatchObject([['Failed to set a Braze SDK authentication Signature', {}]]);
});
