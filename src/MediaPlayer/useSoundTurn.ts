import { useEffect, useEffectEvent } from 'react';

let pauseCurrent: (() => void) | undefined;

/** Of all players in the app one sounds: whichever starts pauses the one before. */
export const useSoundTurn = (isPlaying: boolean, pause: () => void) => {
  const pauseThis = useEffectEvent(pause);

  useEffect(() => {
    if (!isPlaying) return;
    const pauseIt = () => pauseThis();
    pauseCurrent?.();
    pauseCurrent = pauseIt;
    return () => {
      if (pauseCurrent === pauseIt) pauseCurrent = undefined;
    };
  }, [isPlaying]);
};
