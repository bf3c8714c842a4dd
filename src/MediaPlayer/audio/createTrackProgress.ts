import { createStore } from '@/app/createStore';
import { logException } from '@/app/logging';
import { audioPlayer } from '@/platform/audioPlayer';

import { toWholeSeconds } from '../position';

/** How far a track is, in seconds, also while another has the player. */
export const createTrackProgress = (isLoaded: () => boolean) => {
  const { read, change, watch } = createStore({ position: 0, duration: 0 });
  /** Where the latest seek under way leads. */
  let target: number | undefined;

  return {
    read,
    watch,
    /** What was drawn may be a second old. */
    readTime() {
      // Until a track is ready, and until a seek is done, the player tells another place.
      const isTold = isLoaded() && audioPlayer.state.current() !== 'connecting' && target === undefined;
      if (isTold) change(audioPlayer.progress);
      return toWholeSeconds(read());
    },
    async seekTo(position: number) {
      target = position;
      change(() => ({ position }));
      if (isLoaded()) await audioPlayer.seek(position).catch(logException);
      if (target === position) target = undefined;
    },
  };
};
