import { isRefused } from '../errors';
import { wasNeverSent } from '../links/sentLinks';
import {
  ANSWER_TIME,
  answerInTime,
  expectConnection,
  followRequest,
  type IsWaitedFor,
  LOOKING,
  PATIENCE,
  pause,
  type Press,
  type SendingContext,
  waitAtMost,
} from './answerInTime';

// All in milliseconds.

/** Before the second look. Each later one waits three times as long. */
const FIRST_PAUSE = 2000;
/** How long whoever has pressed waits to learn what was there before. */
const DELAY = 5000;
/** From then on another device may have added to it. */
const FRESH = 5 * 60_000;
/** By how much a phone's clock may be ahead of the service's. */
const CLOCK_ERROR = 60_000;

interface Entry<Input, There, Result> {
  /** Asks the service, never the cache, for what is there. */
  look: (input: Input, context: SendingContext) => Promise<There>;
  send: (input: Input, context: SendingContext) => Promise<Result>;
  /** What shows that the service has it, if anything does. Only with a `lookBefore` is it known what was there before. */
  find: (now: There, input: Input, before: There) => Result | undefined;
  /** For what only shows by being new. It looks as soon as the sender is made, so that nobody waits for it. */
  lookBefore?: (context: SendingContext) => Promise<There>;
  /** Should that fail: what was there before a moment, by the times of the records. */
  getEarlier?: (now: There, moment: number) => There;
}

/** A sending of which nobody knows yet what has become. */
interface OpenSending<Input, There> {
  input: Input;
  before: Promise<There | undefined> | undefined;
  /** When something like it was sent first. */
  since: number;
  /** When the service is over it at the latest. */
  until: number;
  /** That sent it. */
  press: Press;
}

/** What the service has only now. */
export const getNew = <Item extends { id: string }>(now: readonly Item[], before: readonly Item[]) =>
  now.filter(({ id }) => before.every((item) => item.id !== id));

/** Gives what was there before a sending, if that can be learnt soon enough. */
const createMemory = <There>(look: () => Promise<There>) => {
  const since = Date.now();
  let looking = look();
  looking.catch(() => undefined);

  return () => {
    if (Date.now() > since + FRESH) looking = look();
    return waitAtMost(DELAY, looking.catch(look));
  };
};

/**
 * For what would stand there twice, as a booking or a check-in: one sender for each thing that is entered. When an answer gets
 * lost, what was sent is looked up. Nothing is sent again while the service may still be at it, and if the first sending
 * has arrived it counts, even if other words were entered since.
 */
export const createEntrySender = <Input, There, Result>({
  look,
  send,
  find,
  lookBefore,
  getEarlier = (now) => now,
}: Entry<Input, There, Result>) => {
  const recall = lookBefore && createMemory(() => lookBefore(LOOKING));
  let open: OpenSending<Input, There> | undefined;

  const lookFor = async ({ input, before, since }: OpenSending<Input, There>) => {
    const now = await look(input, LOOKING);
    return find(now, input, (await before) ?? getEarlier(now, since - CLOCK_ERROR));
  };

  /** Gives nothing if it never arrived, and rejects if nobody knows. */
  const search = async (
    sending: OpenSending<Input, There>,
    press: Press,
    time = FIRST_PAUSE,
  ): Promise<Result | undefined> => {
    const isOver = Date.now() >= sending.until;
    press.expectSomebody();
    try {
      const found = await lookFor(sending);
      if (found !== undefined || isOver) return found;
      // Whoever presses again has to wait until it can be sent again.
      if (sending.press !== press) press.waitUntil(sending.until + ANSWER_TIME);
    } catch (error) {
      if (isRefused(error) || isOver) throw error;
    }
    const duration = Math.min(time, sending.until - Date.now());
    if (!press.hasTimeFor(duration)) throw new Error('Nobody knows yet whether it has arrived.');
    await pause(duration);
    return search(sending, press, time * 3);
  };

  const deliver = async (input: Input, press: Press): Promise<Result> => {
    expectConnection();
    const now = Date.now();
    const sending = {
      input,
      before: open?.before ?? recall?.(),
      press,
      since: open?.since ?? now,
      until: now + DELAY + PATIENCE,
    };
    // Before anything is waited for, or a second press meanwhile would send it too.
    open = sending;
    await sending.before;
    press.expectSomebody();
    sending.until = Date.now() + PATIENCE;
    try {
      return await followRequest(press, send(input, { timeout: PATIENCE }), () => lookFor(sending));
    } catch (error) {
      if (isRefused(error) || wasNeverSent(error)) {
        if (open === sending) open = undefined;
        throw error;
      }
      const found = await search(sending, press).catch(() => undefined);
      if (found === undefined) throw error;
      return found;
    }
  };

  /** Rejects unless it was done. */
  return (input: Input, isWaitedFor?: IsWaitedFor): Promise<Result> =>
    answerInTime(async (press) => {
      const result = (open && (await search(open, press))) ?? (await deliver(input, press));
      // Whoever was told that it failed will press again, and mustn't send it twice.
      if (!press.isGivenUp()) open = undefined;
      return result;
    }, isWaitedFor);
};
