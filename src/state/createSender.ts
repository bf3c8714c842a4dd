import type { DefaultContext } from '@apollo/client';

import { network } from '@/platform/network';

import { isRefused } from './errors';
import { wasNeverSent } from './links/sentLinks';

// All in milliseconds.

/** How long the service may take over a change, whether its answer arrives or not. */
const PATIENCE = 30_000;
const PAUSE = 2000;
/** How long whoever has pressed waits to learn what was there before. */
const DELAY = 5000;
/** From then on another device may have added to it. */
const FRESH = 5 * 60_000;
/** By how much a phone's clock may be ahead of the service's. */
const CLOCK_ERROR = 60_000;

interface Sending<Input, There, Result> {
  /** Asks the service, never the cache, for what a sending changes. */
  look: (input: Input) => Promise<There>;
  /** Sends it. The request takes the context, to wait long enough. */
  send: (input: Input, context: Pick<DefaultContext, 'timeout'>) => Promise<Result>;
  /** What shows that it has arrived, if anything does. Only with a `lookBefore` is it known what was there before. */
  find: (now: There, input: Input, before: There) => Result | undefined;
  /** For what only shows by being new. It looks as soon as the sender is made, so that nobody waits for it. */
  lookBefore?: () => Promise<There>;
  /** Should that fail: what was there before a moment, by the times of the records. */
  getEarlier?: (now: There, moment: number) => There;
}

/** A sending of which nobody knows yet what has become. */
interface OpenSending<There> {
  before: There | undefined;
  /** When it was sent first. */
  since: number;
  /** When the service is over it at the latest. */
  until: number;
}

/** What the service has only now. */
export const getNew = <Item extends { id: string }>(now: readonly Item[], before: readonly Item[]) =>
  now.filter(({ id }) => before.every((item) => item.id !== id));

/** The queue would keep whoever waits for as long as the service may take. */
const expectConnection = () => {
  if (network.current().isConnected === false) throw new Error('There is no connection.');
};

/** Gives what was there before a sending, if that can be learnt soon enough. */
const createMemory = <There>(look: () => Promise<There>) => {
  const since = Date.now();
  let looking = look();
  looking.catch(() => undefined);

  return () => {
    if (Date.now() > since + FRESH) looking = look();
    return new Promise<There | undefined>((resolve) => {
      const giveUp = () => resolve(undefined);
      const timer = setTimeout(giveUp, DELAY);
      void looking
        .catch(look)
        .then(resolve, giveUp)
        .finally(() => clearTimeout(timer));
    });
  };
};

/**
 * For what the service must do only once, however often somebody has to press for it: one sender for each thing that is
 * entered. A refusal is a refusal. An answer that got lost is looked up, and nothing is sent again while the service may
 * still be at it. What can't be told apart from what was there before counts as lost.
 */
export const createSender = <Input, There, Result>({
  look,
  send,
  find,
  lookBefore,
  getEarlier = (now) => now,
}: Sending<Input, There, Result>) => {
  const recall = lookBefore && createMemory(lookBefore);
  let open: OpenSending<There> | undefined;

  const search = async (input: Input, sending: OpenSending<There>): Promise<Result | undefined> => {
    const mayStillCome = Date.now() < sending.until;
    try {
      expectConnection();
      const now = await look(input);
      const found = find(now, input, sending.before ?? getEarlier(now, sending.since - CLOCK_ERROR));
      if (found !== undefined || !mayStillCome) return found;
    } catch (error) {
      if (isRefused(error) || !mayStillCome) throw error;
    }
    await new Promise((resolve) => setTimeout(resolve, PAUSE));
    return search(input, sending);
  };

  const sendNow = async (input: Input) => {
    expectConnection();
    const before = open?.before ?? (recall && (await recall()));
    const now = Date.now();
    const sending = { before, since: open?.since ?? now, until: now + PATIENCE };
    open = sending;
    try {
      return await send(input, { timeout: PATIENCE });
    } catch (error) {
      if (isRefused(error) || wasNeverSent(error)) {
        open = undefined;
        throw error;
      }
      const found = await search(input, sending).catch(() => undefined);
      if (found === undefined) throw error;
      return found;
    }
  };

  /** Rejects unless it was done. */
  return async (input: Input): Promise<Result> => {
    const result = (open && (await search(input, open))) ?? (await sendNow(input));
    open = undefined;
    return result;
  };
};
