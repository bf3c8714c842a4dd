/** Rounds both times to whole seconds, and keeps the position within the duration. */
export const getAdjustedTrackPosition = (position: number, duration: number): [position: number, duration: number] => [
  Math.min(Math.ceil(position), Math.floor(duration)),
  Math.floor(duration),
];

/** The playback position and the duration of audio or video, in seconds. */
export interface MediaTime {
  position: number;
  duration: number;
}

/** Rounds both times to whole seconds. An unknown duration becomes 1 s. */
export const roundMediaTime = (time: MediaTime): MediaTime => {
  const [position, duration] = getAdjustedTrackPosition(time.position, time.duration || 1);
  return { position, duration };
};
