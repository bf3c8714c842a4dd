import { useQuery } from '@apollo/client/react';
import { type PropsWithChildren, useSyncExternalStore } from 'react';

import { logException } from '@/app/logging';
import { lazyScreens } from '@/app/navigation/lazyScreen';
import { useAppState } from '@/app/useAppState';
import { device } from '@/platform/device';
import { network } from '@/platform/network';

import { MIN_VERSION_CHECK_QUERY } from './minVersionCheckQuery';

const UpdateAppScreen = lazyScreens(() => import('./UpdateAppScreen')).screen((module) => module.UpdateAppScreen);

/** Lets the app through unless the service says, now and in so many words, that this version is too old. */
export const MinimumVersionWrapper = ({ children }: PropsWithChildren) => {
  const { isConnected, isInternetReachable } = useSyncExternalStore(network.onChange, network.current);
  const { data, loading, error, refetch } = useQuery(MIN_VERSION_CHECK_QUERY, {
    variables: { input: { versionNumber: device.appVersion } },
    fetchPolicy: 'cache-and-network',
  });
  useAppState({ onForeground: () => void refetch().catch(logException) });

  const isTooOld = data?.minimumVersionCheck?.meetsMinimumVersion === false;
  return isConnected && isInternetReachable && !loading && !error && isTooOld ? <UpdateAppScreen /> : children;
};
