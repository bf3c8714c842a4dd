import { useSyncExternalStore } from 'react';

import { network } from '@/platform/network';

export interface PendingData {
  error?: unknown;
  loading?: boolean;
}

/** Asks the device, not the app's own mark. */
export const useIsDisconnected = (): boolean => {
  const { type, isConnected } = useSyncExternalStore(network.onChange, network.current);
  return type !== 'unknown' && !isConnected;
};

/** Whether a screen lacks its data because the device has no connection. */
export const useIsOfflineWithPendingData = ({ error, loading = false }: PendingData): boolean =>
  useIsDisconnected() && (loading || Boolean(error));
