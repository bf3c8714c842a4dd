import { logException } from '@/app/logging';

import { getLogoutSignal, memoizePerLoginSession } from '../session';
import {
  createReportingSender,
  type FormHandle,
  hasEqualJson,
  type SenderOptions,
  type Submission,
} from './createReportingSender';
import {
  type ApolloRequestContext,
  VERIFICATION_QUERY_CONTEXT,
  MAX_RETRIES,
  sendAndVerifySuccess,
  type RequestVerification,
} from './sendAndVerifySuccess';
import { pause, waitAtMost } from './rejectOnTimeout';

/** How long a change waits for the previous one, so that the server rarely gets both at once. */
const MAX_PREVIOUS_WAIT_MS = 2000;

interface Options<Input, Current, Result> extends SenderOptions<Input, Result, Input> {
  /** Returns the ID of the object that `input` changes. Only needed if the sender is used for several objects. */
  getId?: (input: Input) => string;
  /** Fetches the current value from the server, never from the cache. */
  fetchCurrentValue: (input: Input, context: ApolloRequestContext) => Promise<Current>;
  send: (input: Input, context: ApolloRequestContext) => Promise<Result>;
  /** Returns the change's result if the server's current value contains the change, and `undefined` if not. */
  findResult: (currentValue: Current, input: Input) => Result | undefined;
  /**
   * Retries until the server has made or refused the change, even after the form has timed out. For changes that a user
   * wouldn't submit again.
   */
  hasUnlimitedRetries?: boolean;
}

interface Change<Input, Result> {
  input: Input;
  /** There are several if the user has submitted the same change again. */
  submissions: Submission<Input>[];
  request: RequestVerification<Result>;
  /** Resolves with false if a later change replaced this one. */
  isMade: Promise<boolean>;
  /** Whether the server has finished with all requests of this change and of earlier changes to the same object. */
  hasServerFinished: () => boolean;
}

const waitForServer = async ({ hasServerFinished }: Pick<Change<unknown, unknown>, 'hasServerFinished'>) => {
  while (!hasServerFinished()) await pause(200);
};

/**
 * Creates a sender for changes that may safely reach the server twice, such as a new setting or a deletion. If the
 * response is lost, the sender checks the server's current value, and sends the change again if it is missing. If the
 * user makes several changes quickly, the last one wins.
 *
 * The promise that `send` returns
 * - resolves with true if the change was made;
 * - resolves with false if a later change replaced it;
 * - rejects if the server refused the change or the result is unknown after the timeout;
 * - never settles if the user logs out.
 */
export const createIdempotentChangeSender = <Input, Current, Result>(options: Options<Input, Current, Result>) => {
  const { getId = () => '', isSameInput = hasEqualJson, hasUnlimitedRetries = false } = options;
  const reportingSender = createReportingSender({
    ...options,
    isSameInput: (input, earlier) => getId(input) === getId(earlier) && isSameInput(input, earlier),
  });

  /**
   * The last change of each object, by the ID from `getId`. `undefined` if the server has finished with all changes of
   * the object.
   */
  const getChanges = memoizePerLoginSession(() => new Map<string, Change<Input, Result> | undefined>());

  const startChange = (submission: Submission<Input>): Change<Input, Result> => {
    const logoutSignal = getLogoutSignal();
    const changes = getChanges();
    const { input } = submission;
    const id = getId(input);
    const previous = changes.get(id);
    const submissions = [submission];
    const isLast = (): boolean => changes.get(id) === change && !logoutSignal.aborted;
    const requestOptions = {
      send: (context: ApolloRequestContext) => options.send(input, context),
      lookUp: async () => options.findResult(await options.fetchCurrentValue(input, VERIFICATION_QUERY_CONTEXT), input),
      maxRetries: hasUnlimitedRetries ? Infinity : MAX_RETRIES,
    };

    // True if the server may still handle an earlier request, which would overwrite this change.
    let mayBeOverwritten = false;
    const stopPrevious = async (earlier: Change<Input, Result>) => {
      earlier.request.cancel();
      await waitAtMost(MAX_PREVIOUS_WAIT_MS, waitForServer(earlier));
      mayBeOverwritten = !earlier.hasServerFinished();
    };
    const request = sendAndVerifySuccess({
      ...requestOptions,
      waitFor: previous && stopPrevious(previous),
      mayExistAlready: changes.has(id),
      isStillNeeded: () =>
        isLast() && (hasUnlimitedRetries || submissions.some(({ isAwaitingResult }) => isAwaitingResult)),
    });
    const isMade = request.result.then(
      (result) => {
        if (isLast()) reportingSender.reportSuccess(submissions, input, result);
        return isLast();
      },
      (error: unknown) => {
        if (isLast()) throw error;
        return false;
      },
    );
    const serverChecks = previous
      ? [previous.hasServerFinished, request.areAllAttemptsOver]
      : [request.areAllAttemptsOver];
    const hasServerFinished = () => logoutSignal.aborted || serverChecks.every((hasFinished) => hasFinished());
    const change: Change<Input, Result> = { input, submissions, request, isMade, hasServerFinished };
    changes.set(id, change);

    // An earlier request may reach the server late and overwrite this change. Waits until that is no longer possible,
    // and then sends the change again if it was overwritten.
    const restoreIfOverwritten = async (isDone: boolean) => {
      await waitForServer(change);
      if (isDone && mayBeOverwritten && isLast()) {
        const restoration = sendAndVerifySuccess({
          ...requestOptions,
          isStillNeeded: isLast,
          startWithLookup: true,
          maxRetries: Infinity,
        });
        serverChecks.push(restoration.areAllAttemptsOver);
        const result = await restoration.result;
        if (isLast()) options.onSuccess?.(result, input);
        await waitForServer(change);
      }
      if (isLast()) changes.set(id, undefined);
    };
    isMade.then(restoreIfOverwritten, () => restoreIfOverwritten(false)).catch(logException);
    return change;
  };

  return {
    /** Omit `form` if no form waits for the change. Its result then isn't reported to the user. */
    send: (input: Input, form?: FormHandle<Input>): Promise<boolean> =>
      reportingSender.sendAndReportFailure(input, form, (submission) => {
        const last = getChanges().get(getId(input));
        if (!last || last.request.isResultSettled() || !isSameInput(input, last.input))
          return startChange(submission).isMade;
        last.submissions.push(submission);
        last.request.lookUpResultNow();
        return last.isMade;
      }),
  };
};
