import { isRefused } from '@/state/errors';
import { getSession } from '@/state/session';

interface TokenChange {
  session: AbortSignal;
  waitForEnd: () => Promise<unknown>;
}

let latest: TokenChange | undefined;

/**
 * To run whatever ends the token of a password and brings a new one. It lasts until the new one is stored. When nobody
 * knows how it ended, the first request that is refused with the old token has it renewed.
 */
export const changeToken = <Result>(change: () => Promise<Result>, renew: () => Promise<unknown>): Promise<Result> => {
  const result = change();
  let renewal: Promise<unknown> | undefined;
  latest = {
    session: getSession(),
    waitForEnd: () =>
      result.catch((error: unknown) => {
        if (!isRefused(error)) renewal ??= renew();
        return renewal;
      }),
  };
  return result;
};

/** What somebody has begun who signed out since concerns nobody. */
export const waitForTokenChange = async (): Promise<void> => {
  if (latest?.session === getSession()) await latest.waitForEnd().catch(() => undefined);
};
