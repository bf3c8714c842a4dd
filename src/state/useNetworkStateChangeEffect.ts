import { useEffect, useRef } from 'react';

import type { NetworkState } from '@/platform/contract';
import { network } from '@/platform/network';

type Callback = (before: NetworkState | undefined, now: NetworkState) => void;

/** Tells each report of the connection, the present state first. The callback given at the start stays. */
export const useNetworkStateChangeEffect = (callback: Callback): void => {
  const tell = useRef(callback);

  useEffect(() => {
    let before: NetworkState | undefined;
    const report = (now: NetworkState) => {
      tell.current(before, now);
      before = now;
    };
    report(network.current());
    return network.onChange(report);
  }, []);
};
