/** Players report this duration until they know the real one. */
export const PLACEHOLDER_DURATION_S = 1;

export const getAdjustedTrackPosition = (position: number, duration: number): [position: number, duration: number] => [
  Math.min(Math.ceil(position), Math.floor(duration)),
  Math.floor(duration),
];

/** Both times are in seconds. */
export interface MediaTime {
  position: number;
  duration: number;
}

export const roundMediaTime = (time: MediaTime): MediaTime => {
  const [position, duration] = getAdjustedTrackPosition(time.position, time.duration || PLACEHOLDER_DURATION_S);
  return { position, duration };
};
