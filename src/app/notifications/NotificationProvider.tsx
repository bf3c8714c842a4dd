import { type PropsWithChildren, useEffect } from 'react';

import { getIsAuthenticated } from '@/Auth/getIsAuthenticated';

import { useFirebaseMessaging } from './useFirebaseMessaging';
import { useNotificationsPermission } from './useNotificationsPermission';

/** Asks a signed-in person whether notifications may be shown, and then makes the device reachable. */
export const NotificationProvider = ({ children }: PropsWithChildren) => {
  const [status, requestPermission] = useNotificationsPermission();
  const { registerDevice } = useFirebaseMessaging();
  const isAuthenticated = getIsAuthenticated();

  useEffect(() => {
    if (!isAuthenticated) return;
    if (status === 'denied') void requestPermission();
    if (status === 'granted') void registerDevice();
  }, [isAuthenticated, status, requestPermission, registerDevice]);

  return children;
};
