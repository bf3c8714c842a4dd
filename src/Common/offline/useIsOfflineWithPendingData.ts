import { useSyncExternalStore } from 'react';

import { network } from '@/platform/network';

export interface DataLoadingStatus {
  error?: unknown;
  loading?: boolean;
}

export const useIsOffline = (): boolean => {
  const { type, isConnected } = useSyncExternalStore(network.onChange, network.current);
  return type !== 'unknown' && !isConnected;
};

export const useIsOfflineWithPendingData = ({ error, loading = false }: DataLoadingStatus): boolean =>
  useIsOffline() && (loading || Boolean(error));
