/** In whole seconds, never past the end. */
export const getAdjustedTrackPosition = (position: number, duration: number): [position: number, duration: number] => [
  Math.min(Math.ceil(position), Math.floor(duration)),
  Math.floor(duration),
];

/** In seconds. */
export interface MediaTime {
  position: number;
  duration: number;
}

/** A duration that isn't known yet counts as one second. */
export const toWholeSeconds = (time: MediaTime): MediaTime => {
  const [position, duration] = getAdjustedTrackPosition(time.position, time.duration || 1);
  return { position, duration };
};
