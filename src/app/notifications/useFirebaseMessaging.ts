import { useCallback, useEffect, useState } from 'react';

import { logDevOnlyWarning, logException } from '@/app/logging';
import { keyValueStore } from '@/platform/keyValueStore';
import { pushMessages } from '@/platform/pushMessages';

import { PUSH_TOKEN_KEY } from './pushTokenKey';

const updateToken = async () => {
  const stored = await keyValueStore.get(PUSH_TOKEN_KEY);
  const current = await pushMessages.token();
  if (current !== stored) await keyValueStore.set(PUSH_TOKEN_KEY, current);
};

/** Keeps the device's push token, which the messaging service gets at the next sign-in. */
export const useFirebaseMessaging = () => {
  const [isRegistered, setIsRegistered] = useState(false);

  useEffect(() => {
    if (!isRegistered) return;
    return pushMessages.onNewToken((token) => void keyValueStore.set(PUSH_TOKEN_KEY, token).catch(logDevOnlyWarning));
  }, [isRegistered]);

  const registerDevice = useCallback(async () => {
    await updateToken().catch(logException);
    setIsRegistered(true);
  }, []);

  return { registerDevice };
};
