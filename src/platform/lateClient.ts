import { firstPaint } from './firstPaint';

/**
 * A client that is loaded after the first paint. What is asked of it before is kept and handed over in order.
 * A failure reaches whoever asked, and the next one finds the client all the same.
 */
export const createLateClient = <Client>(load: () => Promise<Client>) => {
  let loaded: Promise<Client> | undefined;

  return async <Result>(use: (client: Client) => Result | Promise<Result>): Promise<Result> => {
    loaded ??= firstPaint.then(load);
    return use(await loaded);
  };
};
