import type { DefaultContext } from '@apollo/client';

import { isRefused } from './errors';
import { wasNeverSent } from './links/sentLinks';

/** How long the service may take over a change, whether its answer arrives or not. In milliseconds. */
const PATIENCE = 30_000;
const PAUSE = 2000;

interface Sending<Input, There, Result> {
  /** Asks the service, never the cache, for what a sending changes. */
  look: (input: Input) => Promise<There>;
  /** Sends it. The request takes the context, to wait long enough. */
  send: (input: Input, context: Pick<DefaultContext, 'timeout'>) => Promise<Result>;
  /** What shows that it has arrived, if anything does. */
  find: (now: There, before: There, input: Input) => Result | undefined;
}

/** What the service has only now. */
export const getNew = <Item extends { id: string }>(now: readonly Item[], before: readonly Item[]) =>
  now.filter(({ id }) => before.every((item) => item.id !== id));

/**
 * For what the service must do only once, however often somebody has to press for it: one sender for each thing that is
 * entered. A refusal is a refusal. An answer that got lost is looked up, against what was there before the first sending,
 * and nothing is sent again while the service may still be at it.
 */
export const createSender = <Input, There, Result>({ look, send, find }: Sending<Input, There, Result>) => {
  let before: { there: There } | undefined;
  /** Set as long as it's open what has become of a sending. */
  let underWayUntil: number | undefined;

  const search = async (input: Input, there: There): Promise<Result | undefined> => {
    const mayStillCome = underWayUntil !== undefined && Date.now() < underWayUntil;
    try {
      const found = find(await look(input), there, input);
      if (found !== undefined || !mayStillCome) return found;
    } catch (error) {
      if (isRefused(error) || !mayStillCome) throw error;
    }
    await new Promise((resolve) => setTimeout(resolve, PAUSE));
    return search(input, there);
  };

  const attempt = async (input: Input) => {
    before ??= { there: await look(input) };
    if (underWayUntil) {
      const found = await search(input, before.there);
      if (found !== undefined) return found;
    }
    underWayUntil = Date.now() + PATIENCE;
    try {
      return await send(input, { timeout: PATIENCE });
    } catch (error) {
      if (isRefused(error) || wasNeverSent(error)) {
        underWayUntil = undefined;
        throw error;
      }
      const found = await search(input, before.there).catch(() => undefined);
      if (found === undefined) throw error;
      return found;
    }
  };

  /** Rejects unless it was done. */
  return async (input: Input): Promise<Result> => {
    const result = await attempt(input);
    before = undefined;
    underWayUntil = undefined;
    return result;
  };
};
