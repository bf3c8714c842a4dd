import { TimeoutError } from '@/state/errors';

/** How long the chat service may take, in milliseconds. */
export const TimeLimit = {
  /** To tell what it has. */
  answer: 10_000,
  /** To do what it was told: clear the conversation, or take a message and begin to answer it. */
  work: 30_000,
  /** Between two words of a reply. */
  pause: 20_000,
} as const;

/** Something has come, and the next may take so long. */
type Extend = (milliseconds: number) => void;

/** Gives up what nothing comes of: a phone that changes networks may never hear of the requests that were under way. */
export const withTimeLimit = async <Result>(
  limit: number,
  /** Gives it up too. */
  ended: AbortSignal | undefined,
  request: (signal: AbortSignal, extend: Extend) => Promise<Result>,
): Promise<Result> => {
  const controller = new AbortController();
  const { signal } = controller;
  const giveUp = () => controller.abort();
  // What the request waits for need not know the signal.
  const end = new Promise<never>((_resolve, reject) => {
    signal.addEventListener('abort', () => reject(new TimeoutError(limit)));
  });
  let timer = setTimeout(giveUp, limit);
  const extend: Extend = (milliseconds) => {
    clearTimeout(timer);
    timer = setTimeout(giveUp, milliseconds);
  };

  if (ended?.aborted) giveUp();
  ended?.addEventListener('abort', giveUp);
  try {
    return await Promise.race([request(signal, extend), end]);
  } finally {
    clearTimeout(timer);
    ended?.removeEventListener('abort', giveUp);
  }
};
