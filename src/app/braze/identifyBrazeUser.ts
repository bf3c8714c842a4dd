import type { ApolloClient } from '@apollo/client';

import { logDevOnly, logException } from '@/app/logging';
import { customerMessaging } from '@/platform/customerMessaging';
import { keyValueStore } from '@/platform/keyValueStore';

import { PUSH_TOKEN_KEY } from '../notifications/pushTokenKey';
import { BrazeIdentityError, captureBrazeException, IDENTIFICATION_ERROR_MESSAGE } from './BrazeIdentityError';
import { brazeSdkAuthentication } from './brazeSdkAuthentication';

const changeUser = async (client: ApolloClient, userId: string) => {
  try {
    const { data } = await brazeSdkAuthentication(client);
    if (!data?.brazeSdkAuthentication) throw new Error('The service gave no signature.');
    customerMessaging.changeUser(userId, data.brazeSdkAuthentication.brazeJWT ?? undefined);
  } catch (error) {
    customerMessaging.changeUser(userId);
    captureBrazeException(new BrazeIdentityError(IDENTIFICATION_ERROR_MESSAGE, error));
  }
};

const registerPushToken = async () => {
  const token = await keyValueStore.get(PUSH_TOKEN_KEY);
  if (token) customerMessaging.registerPushToken(token);
};

/** Tells the messaging service who has signed in, and how to reach this device. Never fails. */
export const identifyBrazeUser = async (client: ApolloClient, userId: string): Promise<void> => {
  logDevOnly('Identify a Braze user');
  await changeUser(client, userId).catch(logException);
  await registerPushToken().catch(() => undefined);
};
