import { isRefused } from '@/state/errors';
import { getSession } from '@/state/session';

let waitForEnd = async (): Promise<unknown> => undefined;

/**
 * To run whatever ends the token of a password and brings a new one. It lasts until the new one is stored. When nobody
 * knows how it ended, the first request that is refused with the old token has it renewed.
 */
export const changeToken = <Result>(change: () => Promise<Result>, renew: () => Promise<unknown>): Promise<Result> => {
  const session = getSession();
  const result = change();
  let renewal: Promise<unknown> | undefined;
  waitForEnd = () =>
    result.catch((error: unknown) => {
      if (!session.aborted && !isRefused(error)) renewal ??= renew();
      return renewal;
    });
  return result;
};

export const waitForTokenChange = () => waitForEnd().catch(() => undefined);
