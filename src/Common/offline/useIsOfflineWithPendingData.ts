import type { ErrorLike } from '@apollo/client';
import { useSyncExternalStore } from 'react';

import { network } from '@/platform/network';

export interface PendingData {
  error?: ErrorLike | null;
  loading?: boolean;
}

/** Whether a screen lacks its data because the device has no connection. Asks the device, not the app's own mark. */
export const useIsOfflineWithPendingData = ({ error, loading = false }: PendingData): boolean => {
  const { type, isConnected } = useSyncExternalStore(network.onChange, network.current);
  return type !== 'unknown' && !isConnected && (loading || Boolean(error));
};
