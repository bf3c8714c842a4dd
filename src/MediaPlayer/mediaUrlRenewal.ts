import { useState } from 'react';

/** How a player replaces a URL whose token has expired. */
export interface MediaUrlRenewal {
  /**
   * Fetches a URL of the same media with a valid token. Resolves with the old URL if no newer one is available, and
   * never rejects.
   */
  renewUrl?: () => Promise<string>;
  /** Whether the app is still fetching a new URL. The current URL is from the cache and may have expired. */
  isRenewingUrl?: boolean;
}

/**
 * Returns whether the media has played since it was loaded. If so, its token may have expired, for example during a
 * long pause.
 */
export const useHasPlayedSinceLoading = (loaded: { startAt: number }, position: number) => {
  const [played, setPlayed] = useState<object>();
  if (played !== loaded && position > loaded.startAt + 1) setPlayed(loaded);
  return played === loaded;
};
