import { isRefused, TimeoutError } from '../errors';
import { wasNeverSent } from '../links/sentLinks';
import { getSession } from '../session';
import {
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

/** How long to wait before each repetition. */
const PAUSES = [0, 3000];
/** How long a change waits for the one before it. */
const PRECEDENCE = 2000;

interface Change<Input, There, Result> {
  /** Asks the service, never the cache, for what is changed. */
  look: (input: Input, context: SendingContext) => Promise<There>;
  send: (input: Input, context: SendingContext) => Promise<Result>;
  /** What shows that the service has it, if anything does. */
  find: (now: There, input: Input) => Result | undefined;
  /** Whether a later press wants the same, so that both hear how it ends. */
  isSame?: (input: Input, later: Input) => boolean;
  /** Hears of what the service has now, also when nobody waits for it any more. */
  onDone?: (result: Result, input: Input) => void;
}

interface Wish<Input, Result> {
  input: Input;
  session: AbortSignal;
  /** How the press for it was answered. */
  answer?: Promise<Result>;
  /** What whoever pressed hears. */
  end?: Promise<Result>;
}

/**
 * For what does no harm twice, as a choice or a deletion: one sender for each thing that is changed. When an answer gets
 * lost and a look doesn't find the change, it's sent again. Of several that cross the last one stays, and whoever wished
 * for something else before hears no more of it.
 */
export const createChangeSender = <Input, There, Result>({
  look,
  send,
  find,
  isSame = Object.is,
  onDone,
}: Change<Input, There, Result>) => {
  let last: Wish<Input, Result> | undefined;
  let lastSent: Wish<Input, Result> | undefined;

  const expectLast = (wish: Wish<Input, Result>) => {
    if (last !== wish) throw new Error('A later one took its place.');
  };

  const deliver = async (
    wish: Wish<Input, Result>,
    press: Press,
    [time, ...others]: readonly number[] = PAUSES,
  ): Promise<Result> => {
    press.expectSomebody();
    expectLast(wish);
    expectConnection();
    const { input } = wish;
    // The service may refuse a change because it has it already.
    const isFirst = !lastSent;
    const lookFor = async () => find(await look(input, LOOKING), input);
    const request = async () => {
      expectLast(wish);
      lastSent = wish;
      try {
        return await send(input, { timeout: PATIENCE });
      } finally {
        // It took so long that it may have undone what was sent after it.
        if (lastSent !== wish) restore();
      }
    };
    try {
      return await followRequest(press, request(), lookFor, request);
    } catch (error) {
      const isFinal = isRefused(error);
      if (wasNeverSent(error) || (isFinal && isFirst)) throw error;
      press.expectSomebody();
      const found = await lookFor().catch(() => undefined);
      if (found !== undefined) return found;
      // What was silent for so long would be again.
      if (isFinal || error instanceof TimeoutError || time === undefined) throw error;
    }
    await pause(time);
    return deliver(wish, press, others);
  };

  const fulfil = async (wish: Wish<Input, Result>, press: Press) => {
    const result = await deliver(wish, press);
    if (last === wish) onDone?.(result, wish.input);
    return result;
  };

  const restore = () => {
    const wish = last;
    if (!wish || wish.session.aborted) return;
    answerInTime(
      (press) => fulfil(wish, press),
      () => false,
    ).catch(() => undefined);
  };

  /** Rejects unless it was done. */
  return (input: Input, isWaitedFor?: IsWaitedFor): Promise<Result> => {
    const session = getSession();
    const before = last?.session === session ? last.answer : undefined;
    const wish: Wish<Input, Result> = { input, session };
    last = wish;
    const answer = answerInTime(async (press) => {
      if (before) await waitAtMost(PRECEDENCE, before);
      return fulfil(wish, press);
    }, isWaitedFor);
    wish.answer = answer;
    wish.end = new Promise((resolve, reject) => {
      const tell =
        <Value>(decide: (value: Value) => void) =>
        (value: Value) => {
          if (!last || last === wish) decide(value);
          else if (isSame(input, last.input)) last.end?.then(resolve, reject);
        };
      answer.then(tell(resolve), tell(reject));
    });
    return wish.end;
  };
};
