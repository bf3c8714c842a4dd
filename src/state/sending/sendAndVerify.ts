import type { DefaultContext } from '@apollo/client';

import { isErrorFromServer, isRefusedByServer } from '../errors';
import { wasNeverSent } from '../links/sentLinks';
import { getLogoutSignal, createSessionValueGetter } from '../session';
import { waitAtMost, waitForConnection } from './withResultTimeout';

/** After this time, the server has finished with a request, even if its response never arrived. */
const REQUEST_LIFETIME_MS = 30_000;
/** A request without a response for this long may be lost in a dead connection. */
export const RESPONSE_TIMEOUT_MS = 10_000;
/** After this time, a retry no longer waits for the lookup before it. */
const LOOKUP_TIMEOUT_MS = 3000;
/** The pause between the first two lookups. Each later pause is three times as long, up to the maximum. */
const FIRST_PAUSE_MS = 2000;
const MAX_PAUSE_MS = 60_000;

/** How often a request is sent again if a duplicate does no harm. */
export const MAX_RETRIES = 2;

export const isEqual = (first: unknown, second: unknown) => JSON.stringify(first) === JSON.stringify(second);

export type ApolloRequestContext = Pick<DefaultContext, 'timeout' | 'attempts' | 'isNew'>;

/**
 * Makes Apollo Client send one new request. A lookup of a submission's result needs current data, and `sendAndVerify`
 * schedules the retries itself.
 */
export const SINGLE_NEW_REQUEST_CONTEXT: ApolloRequestContext = { attempts: 1, isNew: true };

interface VerifiedRequestOptions<Result> {
  send: (context: ApolloRequestContext) => Promise<Result>;
  /** Asks the server whether the request succeeded. Resolves with the result, or with `undefined` if there is none. */
  lookUp: () => Promise<Result | undefined>;
  /** Checked before each request. If it returns false, the request isn't sent. */
  isStillNeeded: () => boolean;
  /** The first request waits for this promise. */
  waitFor?: Promise<unknown>;
  /**
   * Set if an earlier submission may have made the same change. The server may then refuse this request as a duplicate,
   * so a refusal doesn't mean that the change is missing.
   */
  mayExistAlready?: boolean;
  /** Looks for the result first, and sends the request only if the result is missing. */
  startWithLookup?: boolean;
  /** How often the request may be sent again. The count starts anew when the user submits again. */
  maxRetries?: number;
  /**
   * Called when a lookup finds no result, but the server may still be working on the request. `finishTime` is the time
   * in milliseconds by which the server has finished.
   */
  onNotFound?: (finishTime: number, isResponsePending: boolean) => void;
}

export interface VerifiedRequest<Result> {
  /**
   * Resolves with the request's result. Rejects only if the server certainly has no result, and stays pending while
   * that is unknown.
   */
  result: Promise<Result>;
  isResultKnown: () => boolean;
  /** Whether the server has finished with the request and all its retries. */
  isServerDone: () => boolean;
  /** Looks for the result at once, and allows new retries. Call this when the user submits again. */
  checkNow: () => void;
  /** Stops the retries and lookups, and rejects `result`. */
  cancel: () => void;
}

interface SentRequest {
  start: number;
  /** The time by which the server has finished with the request. */
  finishTime: number;
  isResponsePending: boolean;
}

/** One object for each request whose result is still unknown. */
const getUnverifiedRequests = createSessionValueGetter(() => new Set<object>());

export const hasPendingSubmissions = () => getUnverifiedRequests().size > 0;

const isCertainFailure = (error: unknown) => isRefusedByServer(error) || wasNeverSent(error);

/**
 * Sends a request and finds out whether it succeeded. If the response is lost or late, `lookUp` asks the server for the
 * result.
 */
export const sendAndVerify = <Result>(options: VerifiedRequestOptions<Result>): VerifiedRequest<Result> => {
  const {
    send,
    lookUp,
    isStillNeeded,
    waitFor,
    mayExistAlready = false,
    startWithLookup = false,
    maxRetries = 0,
    onNotFound,
  } = options;
  const logoutSignal = getLogoutSignal();
  const sentRequests: SentRequest[] = [];
  const unverifiedRequests = getUnverifiedRequests();
  unverifiedRequests.add(sentRequests);
  const hasServerFinished = () => sentRequests.every(({ finishTime }) => Date.now() >= finishTime);
  let isResultKnown = false;
  const isPending = () => !isResultKnown && !logoutSignal.aborted;
  let retriesLeft = maxRetries;
  let pauseMs = 0;
  let endPause = () => {};
  let rejectCancelled = () => {};

  const resultPromise = new Promise<Result>((resolve, reject) => {
    let response: Promise<unknown> = Promise.resolve();
    let lastError: unknown;
    rejectCancelled = () => reject(new Error('A later one took its place.'));

    const resolveIfPending = (value: Result) => {
      if (isPending()) resolve(value);
    };

    const sendRequest = async () => {
      await waitForConnection(isStillNeeded);
      if (!isStillNeeded()) throw new Error('Nobody waits for it any more.');
      const start = Date.now();
      const request = { start, finishTime: start + REQUEST_LIFETIME_MS, isResponsePending: true };
      sentRequests.push(request);
      const handleResponse = (value: Result) => {
        request.finishTime = 0;
        resolveIfPending(value);
      };
      const handleError = (error: unknown) => {
        lastError = error;
        if (isErrorFromServer(error) || wasNeverSent(error)) request.finishTime = 0;
        // The server may refuse a retry because the first request has already succeeded. After a retry, only a lookup
        // shows whether the submission failed.
        if (isCertainFailure(error) && sentRequests.length === 1 && !mayExistAlready) reject(error);
      };
      response = send({ timeout: REQUEST_LIFETIME_MS })
        .then(handleResponse, handleError)
        .finally(() => (request.isResponsePending = false));
    };

    let lookupCount = 0;
    const checkServer = async () => {
      const lookupNumber = ++lookupCount;
      const hadServerFinished = hasServerFinished();
      const lookup = lookUp().then((found) => {
        // Also accepts a result that arrives after the lookup's timeout, because some lookups can only find it once.
        if (found !== undefined) resolveIfPending(found);
        return true;
      });
      const hasLookupResponse = await (hadServerFinished && retriesLeft > 0
        ? waitAtMost(LOOKUP_TIMEOUT_MS, lookup)
        : lookup);
      if (!isPending()) return;
      // If a newer lookup has started, only that one may send the retry. Otherwise the request would be sent twice.
      if (lookupNumber < lookupCount) return;
      if (hasLookupResponse && isCertainFailure(lastError)) {
        reject(lastError);
        return;
      }
      const latest = sentRequests.at(-1);
      if (latest && !hadServerFinished) onNotFound?.(latest.finishTime, latest.isResponsePending);
      if (retriesLeft > 0 && isStillNeeded()) {
        retriesLeft--;
        await sendRequest();
      } else if (hasLookupResponse && hadServerFinished) {
        reject(lastError);
      }
    };

    const run = async () => {
      await waitFor;
      if (!startWithLookup) await sendRequest();
      // Looks for the result with growing pauses until it is known. The first lookup starts when the request has failed
      // or has had no response for a while.
      while (isPending()) {
        const pauseEnd = new Promise<void>((resolvePauseEnd) => (endPause = resolvePauseEnd));
        const { start, finishTime } = sentRequests.at(-1) ?? { start: 0, finishTime: 0 };
        await waitAtMost(start + RESPONSE_TIMEOUT_MS - Date.now(), response);
        const timeLeft = finishTime - Date.now();
        await waitAtMost(timeLeft > 0 ? Math.min(pauseMs, timeLeft) : pauseMs, pauseEnd);
        await waitForConnection(isPending);
        pauseMs = Math.min(pauseMs * 3 || FIRST_PAUSE_MS, MAX_PAUSE_MS);
        // When the user submits again, a new lookup starts at once, even if this one hangs.
        if (isPending()) await Promise.race([checkServer().catch(() => undefined), pauseEnd]);
      }
    };
    run().catch(reject);
  });
  const stop = () => {
    isResultKnown = true;
    unverifiedRequests.delete(sentRequests);
    endPause();
  };
  resultPromise.then(stop, stop);

  return {
    result: resultPromise,
    isResultKnown: () => isResultKnown,
    isServerDone: hasServerFinished,
    checkNow() {
      retriesLeft = maxRetries;
      pauseMs = 0;
      endPause();
    },
    cancel: rejectCancelled,
  };
};
