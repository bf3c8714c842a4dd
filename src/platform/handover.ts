import { keyValueStore } from './keyValueStore';

const KEY = 'restart-link';

/** In milliseconds. What is found later was left by a restart that never came. */
const LIMIT = 30_000;

/** Keeps the link at which the app goes on after a restart of its own. */
export const handOver = (link: string): Promise<void> =>
  keyValueStore.set(KEY, JSON.stringify({ link, time: Date.now() }));

const take = async (): Promise<string | null> => {
  const text = await keyValueStore.get(KEY);
  if (text === null) return null;
  await keyValueStore.remove(KEY);
  const { link, time }: { link: string; time: number } = JSON.parse(text);
  return Date.now() < time + LIMIT ? link : null;
};

let taken: Promise<string | null> | undefined;

/**
 * For what the system tells of how the app was started. It says the same after a restart of the app's own, when that is long
 * past, so the first answer is another one then.
 */
export const unlessRestarted = <Value>(ask: () => Promise<Value>, getInstead: (link: string) => Value) => {
  let isFirst = true;
  return async (): Promise<Value> => {
    const link = isFirst ? await (taken ??= take().catch(() => null)) : null;
    isFirst = false;
    return link === null ? ask() : getInstead(link);
  };
};
