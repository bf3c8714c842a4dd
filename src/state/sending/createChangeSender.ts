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
const PRECEDENCE = 8000;

interface Change<Input, There, Result> {
  /** Asks the service, never the cache, for what is changed. */
  look: (input: Input, context: SendingContext) => Promise<There>;
  send: (input: Input, context: SendingContext) => Promise<Result>;
  /** What shows that the service has it, if anything does. */
  find: (now: There, input: Input) => Result | undefined;
}

interface Sending<Input> {
  input: Input;
  session: AbortSignal;
  end?: Promise<unknown>;
}

/**
 * For what does no harm twice, as a choice or a deletion: one sender for each thing that is changed. When an answer gets
 * lost and a look doesn't find the change, it's sent again. Of several that cross the last one stays, and whoever made an
 * earlier one hears no more of it.
 */
export const createChangeSender = <Input, There, Result>({ look, send, find }: Change<Input, There, Result>) => {
  let last: Sending<Input> | undefined;
  let lastSent: Sending<Input> | undefined;
  /** Then the service may refuse a change because it has it already. */
  let hasLostAnswer = false;

  const deliver = async (
    change: Sending<Input>,
    press: Press,
    [time, ...others]: readonly number[] = PAUSES,
  ): Promise<Result> => {
    press.expectSomebody();
    if (last !== change) throw new Error('A later one took its place.');
    expectConnection();
    const { input } = change;
    const lookFor = async () => find(await look(input, LOOKING), input);
    lastSent = change;
    const request = send(input, { timeout: PATIENCE });
    const restoreLater = () => {
      // It took so long that it may have undone what was sent after it.
      if (lastSent !== change) restore();
    };
    request.then(restoreLater, restoreLater);
    try {
      return await followRequest(press, request, lookFor);
    } catch (error) {
      const isFinal = isRefused(error);
      if (wasNeverSent(error) || (isFinal && !hasLostAnswer)) throw error;
      hasLostAnswer = true;
      press.expectSomebody();
      const found = await lookFor().catch(() => undefined);
      if (found !== undefined) return found;
      // What was silent for so long would be again.
      if (isFinal || error instanceof TimeoutError || time === undefined) throw error;
    }
    await pause(time);
    return deliver(change, press, others);
  };

  const restore = () => {
    const change = last;
    if (!change || change.session.aborted) return;
    answerInTime(
      (press) => deliver(change, press),
      () => false,
    ).catch(() => undefined);
  };

  /** Rejects unless it was done. */
  return (input: Input, isWaitedFor?: IsWaitedFor): Promise<Result> => {
    const session = getSession();
    const before = last?.session === session ? last.end : undefined;
    const change: Sending<Input> = { input, session };
    last = change;
    const answer = answerInTime(async (press) => {
      if (before) await waitAtMost(PRECEDENCE, before);
      return deliver(change, press);
    }, isWaitedFor);
    change.end = answer;
    return new Promise((resolve, reject) => {
      answer.then(
        (result) => last === change && resolve(result),
        (error: unknown) => last === change && reject(error),
      );
    });
  };
};
