import { useCallback, useEffect, useEffectEvent, useRef, useState } from 'react';

import { logException } from '@/app/logging';
import { useAppState } from '@/app/useAppState';
import { audioPlayer } from '@/platform/audioPlayer';
import type { AudioState } from '@/platform/contract';

const POLL_INTERVAL = 1000;

/** Where the track is, in seconds. The state is "none" while the player holds another one. */
export const useTrackPlayerProgress = (state: AudioState) => {
  const [progress, setProgress] = useState({ position: 0, duration: 0 });
  const [hasReturned, setHasReturned] = useState(false);
  /** The latest seek under way. Until it is done, the player tells the place that it comes from. */
  const seek = useRef<{ position: number }>(undefined);

  useAppState({ onChange: (before, now) => setHasReturned(before !== 'active' && now === 'active') });

  const poll = useEffectEvent(() => {
    if (!seek.current && state !== 'none') setProgress(audioPlayer.progress());
  });

  useEffect(() => {
    const isPolling = state === 'playing' || state === 'buffering' || hasReturned;
    // At once too: a pause on the lock screen is the last that is heard of a track.
    const first = setTimeout(() => poll());
    const timer = isPolling ? setInterval(() => poll(), POLL_INTERVAL) : undefined;
    return () => {
      clearTimeout(first);
      clearInterval(timer);
    };
  }, [state, hasReturned]);

  const seekTo = useCallback(async (position: number) => {
    const latest = { position };
    seek.current = latest;
    setProgress(({ duration }) => ({ duration, position }));
    await audioPlayer.seek(position).catch(logException);
    if (seek.current === latest) seek.current = undefined;
  }, []);

  /** What is true now. What was drawn may be a second old. */
  const readProgress = () => (seek.current || state === 'none' ? progress : audioPlayer.progress());

  return { progress, readProgress, seekTo };
};
