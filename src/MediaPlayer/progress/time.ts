const twoDigits = (part: number) => String(part).padStart(2, '0');

/** Like "0:05", "12:34" and "1:01:05". */
export const formatTime = (seconds: number) => {
  const hours = Math.floor(seconds / 3600);
  const minutes = Math.floor((seconds % 3600) / 60);
  const rest = twoDigits(Math.floor(seconds % 60));
  return hours > 0 ? `${hours}:${twoDigits(minutes)}:${rest}` : `${minutes}:${rest}`;
};

/** At the start, and where nothing is left, the whole length. */
export const remainingTime = (duration: number, position: number) => {
  const left = duration - position;
  const whole = Math.floor(left);
  return whole <= 0 || whole === duration ? formatTime(duration) : `-${formatTime(left)}`;
};

/** The part of the bar that lies before a point, from 0 to 1. */
export const calculateScrubProgress = (point: number, barWidth: number, barX: number) =>
  (Math.min(Math.max(barX, point), barWidth + barX) - barX) / barWidth;

export const calculateSeekTime = (point: number, barWidth: number, barX: number, duration: number) =>
  formatTime(calculateScrubProgress(point, barWidth, barX) * duration);
