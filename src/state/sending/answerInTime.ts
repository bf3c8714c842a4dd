import { network } from '@/platform/network';

import { TimeoutError } from '../errors';
import { getSession } from '../session';

// All in milliseconds.

/** How long whoever has pressed waits to be told something. */
export const ANSWER_TIME = 12_000;
/** How long it's worth waiting for a slow service, or to tell the truth to whoever has left. By then it's over it. */
const LONGEST = 45_000;
/** How much of it the connection may take to come back. */
const GAP = 5000;
/** A timer that comes later than this has slept along with the phone. */
const SLEEP = 3000;

/** What a sender needs of the form in which somebody has pressed. */
export interface Form {
  /** Whether they are still there. It's worth more time to tell the truth to whoever has left. */
  isWaitedFor?: () => boolean;
  /** It was done although it was told as failed. True if the form says so itself, and they needn't be told in another way. */
  takeFailureBack?: () => boolean;
}

/** One press, for as long as somebody waits for its answer. */
export interface Press {
  form: Form;
  /** There's reason to wait until then. */
  waitUntil: (moment: number) => void;
  /** Whether its answer will still be heard. Not once it was told as failed. */
  isOpen: () => boolean;
}

export const isHeard = (presses: readonly Press[]) => presses.some(({ isOpen }) => isOpen());

/** For whoever was told that it failed, also while others still wait. Says whether a form tells them by now that it didn't. */
export const takeFailureBack = (presses: readonly Press[]) =>
  presses.filter(({ isOpen, form }) => !isOpen() && form.takeFailureBack?.()).length > 0;

export const pause = (time: number) => new Promise((resolve) => setTimeout(resolve, time));

/** Gives nothing when it fails or takes longer. */
export const waitAtMost = <Value>(time: number, value: Promise<Value>): Promise<Value | undefined> =>
  new Promise((resolve) => {
    const giveUp = () => resolve(undefined);
    const timer = setTimeout(giveUp, time);
    void value.then(resolve, giveUp).finally(() => clearTimeout(timer));
  });

const isConnected = () => network.current().isConnected !== false;

/** A gap in the network is nobody's failure. */
export const waitForConnection = async (isWanted: () => boolean): Promise<void> => {
  while (!isConnected() && isWanted()) await pause(500);
};

/**
 * Whoever waits is told in time that it didn't work, while the work may go on. Whoever has signed out hears no more of it:
 * it never settles then.
 */
export const answerInTime = <Result>(work: (press: Press) => Promise<Result>, form: Form = {}): Promise<Result> =>
  new Promise((resolve, reject) => {
    const { isWaitedFor = () => true } = form;
    const session = getSession();
    const start = Date.now();
    let end = start + (isConnected() ? ANSWER_TIME : GAP);
    let isOpen = true;
    let timer: ReturnType<typeof setTimeout> | undefined;

    const waitUntil = (moment: number) => {
      end = Math.max(end, Math.min(moment, start + LONGEST));
    };
    const checkAt = (moment: number) => {
      timer = setTimeout(() => {
        const now = Date.now();
        if (isConnected()) waitUntil(start + ANSWER_TIME);
        // What has become of it meanwhile is only being learnt.
        if (now > moment + SLEEP) end = now + ANSWER_TIME;
        if (session.aborted) return;
        if (now < end) checkAt(end);
        // Whoever has left may come back.
        else if (!isWaitedFor() && now < start + LONGEST) checkAt(now + 1000);
        else {
          isOpen = false;
          reject(new TimeoutError(now - start));
        }
      }, moment - Date.now());
    };
    checkAt(end);

    const unlessSignedOut =
      <Value>(tell: (value: Value) => void) =>
      (value: Value) =>
        session.aborted || tell(value);
    void work({ waitUntil, isOpen: () => isOpen && !session.aborted, form })
      .then(unlessSignedOut(resolve), unlessSignedOut(reject))
      .finally(() => clearTimeout(timer));
  });
