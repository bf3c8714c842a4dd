import { addEventListener, configure, type NetInfoState } from '@react-native-community/netinfo';

import { GRAPHQL_API } from '@/env';

import type { Network, NetworkState } from './contract';
import { device } from './device';
import { createObservableValue } from './live';

const translate = ({ type, isConnected, isInternetReachable, details }: NetInfoState): NetworkState => ({
  type,
  isConnected,
  // Ignores Android's own check, which uses a Google server that some networks and countries block.
  isInternetReachable: device.os === 'android' ? isConnected : isInternetReachable,
  details: details && { isConnectionExpensive: details.isConnectionExpensive },
});

// Lets iOS check whether the internet is reachable by sending a request to the server. Any response counts.
configure({ reachabilityUrl: GRAPHQL_API, reachabilityMethod: 'HEAD', reachabilityTest: async () => true });

export const network: Network = createObservableValue<NetworkState>(
  () => ({ type: 'unknown', isConnected: null, isInternetReachable: null, details: null }),
  (set) => void addEventListener((state) => set(translate(state))),
);
