import { waitAtMost } from '@/state/sending/answerInTime';

/** In milliseconds. A disk that never answers must not keep the next person out. */
const PATIENCE = 10_000;

let running: Promise<unknown> = Promise.resolve();

/** To run whatever removes what somebody who leaves has stored. */
export const finishBeforeNext = <Result>(removal: Promise<Result>): Promise<Result> => {
  running = waitAtMost(PATIENCE, Promise.allSettled([running, removal]));
  return removal;
};

/** Before the next person's things are stored, or a slow removal would take those. */
export const waitForRemovals = () => running;
