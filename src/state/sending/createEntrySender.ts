import { createListeners } from '@/platform/live';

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
  /** Hears once of what was recorded, also when nobody waits for it any more. */
  onRecorded?: (result: Result, input: Input) => void;
}

interface Sending<Input, There, Result> {
  input: Input;
  before: Promise<There | undefined> | undefined;
  /** When something like it was sent first. */
  since: number;
  /** When the service is over it at the latest. */
  until: number;
  /** That sent it. */
  press: Press;
  /** What has become of it, once somebody knows. Without a result it never arrived. */
  end?: { result?: Result };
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
 * For what would stand there twice, as a booking or a check-in: one sender for each thing that is entered. When an answer
 * gets lost, what was sent is looked up. Nothing is sent again while the service may still be at it. What was recorded
 * counts for every later press, even if other words were entered since.
 */
export const createEntrySender = <Input, There, Result extends NonNullable<unknown> | null>({
  look,
  send,
  find,
  lookBefore,
  getEarlier = (now) => now,
  onRecorded,
}: Entry<Input, There, Result>) => {
  const recall = lookBefore && createMemory(() => lookBefore(LOOKING));
  let latest: Sending<Input, There, Result> | undefined;
  const ends = createListeners<void>();

  const end = (sending: Sending<Input, There, Result>, result?: Result) => {
    if (sending.end) return;
    sending.end = { result };
    ends.tell();
    if (result !== undefined) onRecorded?.(result, sending.input);
  };

  const lookFor = async (sending: Sending<Input, There, Result>) => {
    const { input, before, since } = sending;
    const now = await look(input, LOOKING);
    const found = find(now, input, (await before) ?? getEarlier(now, since - CLOCK_ERROR));
    if (found !== undefined) end(sending, found);
    return found;
  };

  /** Gives nothing if it never arrived, and rejects if nobody knows. */
  const search = async (
    sending: Sending<Input, There, Result>,
    press: Press,
    time = FIRST_PAUSE,
  ): Promise<Result | undefined> => {
    if (sending.end) return sending.end.result;
    press.expectSomebody();
    const isOver = Date.now() >= sending.until;
    try {
      await lookFor(sending);
      if (isOver) end(sending);
      // Whoever presses again has to wait until it can be sent again.
      else if (sending.press !== press) press.waitUntil(sending.until + ANSWER_TIME);
    } catch (error) {
      if (isRefused(error) || isOver) throw error;
    }
    if (!sending.end) {
      const duration = Math.min(time, sending.until - Date.now());
      if (!press.hasTimeFor(duration)) throw new Error('Nobody knows yet whether it has arrived.');
      await waitAtMost(duration, new Promise<void>((resolve) => ends.add(resolve)));
    }
    return search(sending, press, time * 3);
  };

  const deliver = async (input: Input, press: Press): Promise<Result> => {
    expectConnection();
    const now = Date.now();
    const sending: Sending<Input, There, Result> = {
      input,
      before: latest?.before ?? recall?.(),
      since: latest?.since ?? now,
      until: now + DELAY + PATIENCE,
      press,
    };
    // Before anything is waited for, or a second press meanwhile would send it too.
    latest = sending;
    await sending.before;
    press.expectSomebody();
    sending.until = Date.now() + PATIENCE;
    const request = send(input, { timeout: PATIENCE });
    request.then(
      (result) => end(sending, result),
      (error: unknown) => {
        if (isRefused(error) || wasNeverSent(error)) end(sending);
      },
    );
    try {
      return await followRequest(press, request, () => lookFor(sending));
    } catch (error) {
      const found = await search(sending, press).catch(() => undefined);
      if (found === undefined) throw error;
      return found;
    }
  };

  /** Rejects unless it was recorded. */
  return (input: Input, isWaitedFor?: IsWaitedFor): Promise<Result> =>
    answerInTime(async (press) => {
      let searched: typeof latest;
      // While one press searches, another may have sent it again.
      while (latest !== searched) {
        searched = latest;
        const found = searched && (await search(searched, press));
        if (found !== undefined) return found;
      }
      return deliver(input, press);
    }, isWaitedFor);
};
