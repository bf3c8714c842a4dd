let running: Promise<unknown> = Promise.resolve();

/** To run whatever ends the token of a password and brings a new one. It lasts until the new one is stored. */
export const changeToken = <Result>(change: () => Promise<Result>): Promise<Result> => {
  const result = change();
  running = result.catch(() => undefined);
  return result;
};

export const waitForTokenChange = () => running;
