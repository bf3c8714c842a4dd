import { appLife } from '@/platform/appLife';

export interface ActivityTimer {
  reset(): void;
  /** What is read counts only while the app is in front, what is heard always. */
  start(isOnlyInFront: boolean): void;
  /** The total is told in whole seconds since the last reset. */
  stop(tell?: (time: { total: number }) => void): void;
  /** A started timer doesn't count while it rests. */
  rest(isResting: boolean): void;
  /** Looks anew whether the app is in front. */
  update(): void;
}

/** Measures how long somebody spends with something. */
export const createActivityTimer = (): ActivityTimer => {
  let counted = 0;
  let countingSince: number | undefined;
  let run: { isOnlyInFront: boolean } | undefined;
  let rests = false;

  const update = () => {
    const now = performance.now();
    if (countingSince !== undefined) counted += now - countingSince;
    const counts = run && !rests && !(run.isOnlyInFront && appLife.current() === 'background');
    countingSince = counts ? now : undefined;
  };

  return {
    update,
    reset() {
      update();
      counted = 0;
    },
    start(isOnlyInFront) {
      run = { isOnlyInFront };
      update();
    },
    stop(tell) {
      run = undefined;
      update();
      tell?.({ total: Math.round(counted / 1000) });
    },
    rest(isResting) {
      rests = isResting;
      update();
    },
  };
};
