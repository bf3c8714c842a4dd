import { appLifecycleState } from '@/platform/appLifecycleState';
import { network } from '@/platform/network';

/**
 * Calls `listener` when the connection returns, and when the app returns to the foreground. In both cases, requests
 * that were sent earlier may never get a response.
 */
export const onReconnect = (listener: () => void) => {
  const stops = [
    network.onChange(({ isConnected }) => isConnected && listener()),
    appLifecycleState.onChange((state) => state === 'active' && listener()),
  ];
  return () => stops.forEach((stop) => stop());
};
