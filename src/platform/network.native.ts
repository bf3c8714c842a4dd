import { addEventListener, type NetInfoState } from '@react-native-community/netinfo';

import type { Network, NetworkState } from './contract';
import { createLive } from './live';

const translate = ({ type, isConnected, isInternetReachable, details }: NetInfoState): NetworkState => ({
  type,
  isConnected,
  isInternetReachable,
  details: details && { isConnectionExpensive: details.isConnectionExpensive },
});

export const network: Network = createLive<NetworkState>(
  () => ({ type: 'unknown', isConnected: null, isInternetReachable: null, details: null }),
  (set) => void addEventListener((state) => set(translate(state))),
);
