import { firstPaint } from './firstPaint';

/**
 * A client that is loaded after the first paint. What is asked of it before is kept and handed over in order.
 * A failure reaches whoever asked, and the next one finds the client all the same.
 */
export const createLateClient = <Client>(load: () => Promise<Client>) => {
  let loaded: Promise<Client> | undefined;

  const start = async () => {
    await firstPaint;
    try {
      return await load();
    } catch (error) {
      loaded = undefined;
      throw error;
    }
  };

  return async <Result>(use: (client: Client) => Result | Promise<Result>): Promise<Result> => {
    loaded ??= start();
    return use(await loaded);
  };
};

const wait = (time: number) => new Promise<void>((resolve) => setTimeout(resolve, time));

/** Safari doesn't say when it's idle. */
const idle = () =>
  'requestIdleCallback' in globalThis
    ? new Promise<void>((resolve) => requestIdleCallback(() => resolve(), { timeout: 2000 }))
    : wait(200);

const RETRY = 10_000;

/** Without a network it goes on trying, or what the client was told so far would be lost. */
const loadWhenIdle = async <Client>(load: () => Promise<Client>): Promise<Client> => {
  await idle();
  try {
    return await load();
  } catch {
    await wait(RETRY);
    return loadWhenIdle(load);
  }
};

let lastTurn: Promise<unknown> = Promise.resolve();

/** Clients that nobody waits for load one after the other while nothing else happens, or the first taps would wait for them. */
export const inTurn = <Client>(load: () => Promise<Client>): Promise<Client> => {
  const turn = lastTurn.then(() => loadWhenIdle(load));
  lastTurn = turn;
  return turn;
};
