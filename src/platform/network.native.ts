import { addEventListener, configure, type NetInfoState } from '@react-native-community/netinfo';

import { GRAPHQL_API } from '@/env';

import type { Network, NetworkState } from './contract';
import { device } from './device';
import { createLive } from './live';

const translate = ({ type, isConnected, isInternetReachable, details }: NetInfoState): NetworkState => ({
  type,
  isConnected,
  // Android asks a server that some networks and countries keep out, while the service can be reached.
  isInternetReachable: device.os === 'android' ? isConnected : isInternetReachable,
  details: details && { isConnectionExpensive: details.isConnectionExpensive },
});

// An iPhone tells no more than whether there is a connection. Any answer of the service shows that it leads somewhere.
configure({ reachabilityUrl: GRAPHQL_API, reachabilityMethod: 'HEAD', reachabilityTest: async () => true });

export const network: Network = createLive<NetworkState>(
  () => ({ type: 'unknown', isConnected: null, isInternetReachable: null, details: null }),
  (set) => void addEventListener((state) => set(translate(state))),
);
