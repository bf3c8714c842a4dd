import type { DefaultContext } from '@apollo/client';

import { network } from '@/platform/network';

import { TimeoutError } from '../errors';
import { getSession } from '../session';

// All in milliseconds.

/** How long the service may take over what it was sent, whether its answer arrives or not. */
export const PATIENCE = 30_000;
/** How long whoever has pressed waits to be told something. */
export const ANSWER_TIME = 12_000;
/** After which an open request may have met a dead network. */
const SILENCE = 10_000;

/** For the requests of a sender, which hand it on to the client. */
export type SendingContext = Pick<DefaultContext, 'timeout' | 'attempts'>;

/** Whoever looks decides when to look again. */
export const LOOKING: SendingContext = { attempts: 1 };

/** One press, for as long as somebody waits for its answer. */
export interface Press {
  /** There's reason to wait until then. */
  waitUntil: (moment: number) => void;
  /** Whether they still wait after some time. Whoever has left does, since the truth is told them wherever they are. */
  hasTimeFor: (duration: number) => boolean;
  /** Fails once they were told that it didn't work, or have signed out. */
  expectSomebody: () => void;
}

export type IsWaitedFor = () => boolean;

export const pause = (time: number) => new Promise((resolve) => setTimeout(resolve, time));

/** Gives nothing when it fails or takes longer. */
export const waitAtMost = <Value>(time: number, value: Promise<Value>): Promise<Value | undefined> =>
  new Promise((resolve) => {
    const giveUp = () => resolve(undefined);
    const timer = setTimeout(giveUp, time);
    void value.then(resolve, giveUp).finally(() => clearTimeout(timer));
  });

/** The queue would keep whoever waits for as long as the service may take. */
export const expectConnection = () => {
  if (network.current().isConnected === false) throw new Error('There is no connection.');
};

/**
 * Whoever waits is told in time that it didn't work, while the work may go on. Whoever has left gets its true end, and
 * whoever has signed out hears no more of it.
 */
export const answerInTime = <Result>(
  work: (press: Press) => Promise<Result>,
  isWaitedFor: IsWaitedFor = () => true,
): Promise<Result> =>
  new Promise((resolve, reject) => {
    const session = getSession();
    let end = Date.now() + ANSWER_TIME;
    let isGivenUp = false;
    let timer: ReturnType<typeof setTimeout> | undefined;
    const check = () => {
      if (session.aborted) return;
      const isOver = Date.now() >= end;
      if (isOver && isWaitedFor()) {
        isGivenUp = true;
        reject(new TimeoutError(ANSWER_TIME));
      } else {
        // Whoever has left may come back.
        timer = setTimeout(check, isOver ? 1000 : end - Date.now());
      }
    };
    check();
    const press: Press = {
      waitUntil: (moment) => (end = Math.max(end, moment)),
      hasTimeFor: (duration) => Date.now() + duration < end || !isWaitedFor(),
      expectSomebody() {
        if (isGivenUp || session.aborted) throw new Error('Nobody waits for it any more.');
      },
    };
    const unlessSignedOut =
      <Value>(tell: (value: Value) => void) =>
      (value: Value) =>
        session.aborted || tell(value);
    void work(press)
      .then(unlessSignedOut(resolve), unlessSignedOut(reject))
      .finally(() => clearTimeout(timer));
  });

/**
 * What a request answers, or what a look finds after a long silence. Whether the look itself is answered tells a slow
 * service, for which it's worth waiting, from a dead network. What may be repeated is then sent again beside the first.
 */
export const followRequest = <Result>(
  press: Press,
  request: Promise<Result>,
  lookFor: () => Promise<Result | undefined>,
  repeat?: () => Promise<Result>,
): Promise<Result> =>
  new Promise((resolve, reject) => {
    const end = Date.now() + PATIENCE;
    const lookAfter = async () => {
      press.expectSomebody();
      const found = await lookFor();
      press.waitUntil(end);
      if (found !== undefined) resolve(found);
      else if (repeat) resolve(await repeat());
    };
    const timer = setTimeout(() => lookAfter().catch(() => undefined), SILENCE);
    void request.then(resolve, reject).finally(() => clearTimeout(timer));
  });
