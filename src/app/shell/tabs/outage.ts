import type { NetworkState } from '@/platform/contract';
import { createLive } from '@/platform/live';
import { network } from '@/platform/network';

/** In milliseconds. A lift or another network takes nobody away from what they read. */
const PATIENCE = 5000;

/** "initial" when there hasn't been a connection yet since the app was opened. */
type Outage = 'none' | 'initial' | 'short' | 'long';

/** How long there has been no connection, whatever was drawn meanwhile. */
export const outage = createLive<Outage>(
  () => 'none',
  (set) => {
    let timer: ReturnType<typeof setTimeout> | undefined;
    let hasBeenConnected = false;

    const follow = ({ isConnected }: NetworkState) => {
      hasBeenConnected ||= isConnected === true;
      if (isConnected !== false) {
        clearTimeout(timer);
        timer = undefined;
        set('none');
      } else if (!timer) {
        timer = setTimeout(() => set('long'), PATIENCE);
        set(hasBeenConnected ? 'short' : 'initial');
      }
    };

    follow(network.current());
    network.onChange(follow);
  },
);
