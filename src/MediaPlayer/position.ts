/** In whole seconds, never past the end. */
export const getAdjustedTrackPosition = (position: number, duration: number): [position: number, duration: number] => [
  Math.min(Math.ceil(position), Math.floor(duration)),
  Math.floor(duration),
];
