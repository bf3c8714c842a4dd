interface Sending<Result> {
  /** Rejects unless the service did it. */
  send: () => Promise<Result>;
  /** Looks whether the service has done it already. */
  find: () => Promise<Result | undefined>;
  /** Whether it was sent before, without an answer that said so. */
  wasTried: boolean;
}

/**
 * Sends what must be done once. The service may have done it although its answer got lost, so after a failure this looks
 * there, and again before it sends a second time.
 */
export const sendOrFind = async <Result>({ send, find, wasTried }: Sending<Result>): Promise<Result> => {
  const done = wasTried ? await find() : undefined;
  if (done !== undefined) return done;
  try {
    return await send();
  } catch (error) {
    const found = await find().catch(() => undefined);
    if (found === undefined) throw error;
    return found;
  }
};
