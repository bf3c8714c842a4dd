import { logException } from '@/app/logging';

import { getLogoutSignal, createSessionValueGetter } from '../session';
import {
  withResultTimeout,
  type FormCallbacks,
  isAnyFormWaiting,
  pause,
  type SubmittedForm,
  showLateSuccessInForms,
  waitAtMost,
} from './withResultTimeout';
import {
  sendAndVerify,
  type VerifiedRequest,
  isEqual,
  SINGLE_NEW_REQUEST_CONTEXT,
  MAX_RETRIES,
  type ApolloRequestContext,
} from './sendAndVerify';

/** How long a change waits for the previous one, so that the server rarely gets both at once. */
const MAX_PREVIOUS_WAIT_MS = 2000;

interface ChangeSenderOptions<Input, Current, Result> {
  /** Returns the ID of the object that `input` changes. Only needed if the sender is used for several objects. */
  getId?: (input: Input) => string;
  /** Fetches the current value from the server, never from the cache. */
  fetchCurrentValue: (input: Input, context: ApolloRequestContext) => Promise<Current>;
  send: (input: Input, context: ApolloRequestContext) => Promise<Result>;
  /** Returns the change's result if the server's current value contains the change, and `undefined` if not. */
  findResult: (currentValue: Current, input: Input) => Result | undefined;
  /**
   * Whether two submissions ask for the same change. The second one then sends no request, and gets the result of the
   * first. By default both inputs have to be equal.
   */
  isSameChange?: (input: Input, laterInput: Input) => boolean;
  /**
   * Retries until the server has made or refused the change, even after the form has timed out. For changes that a user
   * wouldn't submit again.
   */
  hasUnlimitedRetries?: boolean;
  /** Called when the change was made, even if the form has timed out or closed. */
  onSuccess?: (result: Result, input: Input) => void;
  /**
   * Called if the change was made after the app had reported a failure to the user. Should show the success on the
   * current screen, and refetch the affected queries.
   */
  reportLateSuccess: (result: Result, input: Input) => void;
}

interface Submission<Input, Result> {
  input: Input;
  /** The forms that wait for the result. There are several if the user has submitted the same change again. */
  forms: SubmittedForm[];
  request: VerifiedRequest<Result>;
  /** Resolves with false if a later change replaced this one. */
  isChangeMade: Promise<boolean>;
  /** Whether the server has finished with all requests of this change and the earlier ones. */
  isServerDone: () => boolean;
}

const waitForServer = async (submission: Submission<unknown, unknown>) => {
  while (!submission.isServerDone()) await pause(200);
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
export const createIdempotentChangeSender = <Input, Current, Result>(
  options: ChangeSenderOptions<Input, Current, Result>,
) => {
  const getId = options.getId ?? (() => '');
  const isSameChange = options.isSameChange ?? isEqual;

  /**
   * The last change of each object, by the ID from `getId`. Set to `undefined` when no earlier request can overwrite
   * the change any more.
   */
  const getSubmissions = createSessionValueGetter(() => new Map<string, Submission<Input, Result> | undefined>());

  const submit = (input: Input, form: SubmittedForm): Submission<Input, Result> => {
    const logoutSignal = getLogoutSignal();
    const submissions = getSubmissions();
    const id = getId(input);
    const previous = submissions.get(id);
    const forms = [form];
    const isLast = (): boolean => submissions.get(id) === submission && !logoutSignal.aborted;
    const requestOptions = {
      send: (context: ApolloRequestContext) => options.send(input, context),
      lookUp: async () => options.findResult(await options.fetchCurrentValue(input, SINGLE_NEW_REQUEST_CONTEXT), input),
      maxRetries: options.hasUnlimitedRetries ? Infinity : MAX_RETRIES,
    };

    // True if the server may still handle an earlier request, which would overwrite this change.
    let mayBeOverwritten = false;
    const stopPrevious = async (earlier: Submission<Input, Result>) => {
      earlier.request.cancel();
      await waitAtMost(MAX_PREVIOUS_WAIT_MS, waitForServer(earlier));
      mayBeOverwritten = !earlier.isServerDone();
    };
    const request: VerifiedRequest<Result> = sendAndVerify({
      ...requestOptions,
      waitFor: previous && stopPrevious(previous),
      mayExistAlready: submissions.has(id),
      isStillNeeded: () => isLast() && (options.hasUnlimitedRetries || isAnyFormWaiting(forms)),
      onNotFound(finishTime, isResponsePending) {
        // Gives a slow server more time before the forms report a failure.
        if (isResponsePending) for (const submittedForm of forms) submittedForm.extendTimeoutUntil(finishTime);
      },
    });
    const isChangeMade = request.result.then(
      (result) => {
        if (!isLast()) return false;
        options.onSuccess?.(result, input);
        const isShownInForm = showLateSuccessInForms(forms);
        if (!isShownInForm && !isAnyFormWaiting(forms)) options.reportLateSuccess(result, input);
        return true;
      },
      (error: unknown) => {
        if (isLast()) throw error;
        return false;
      },
    );
    const requests: (Submission<Input, Result> | VerifiedRequest<Result>)[] = previous
      ? [previous, request]
      : [request];
    const hasServerFinished = () => logoutSignal.aborted || requests.every((each) => each.isServerDone());
    const submission: Submission<Input, Result> = {
      input,
      forms,
      request,
      isChangeMade,
      isServerDone: hasServerFinished,
    };
    submissions.set(id, submission);

    // An earlier request may reach the server late and overwrite this change. Waits until that is no longer possible,
    // and then sends the change again if it was overwritten.
    const restoreIfOverwritten = async (isDone: boolean) => {
      await waitForServer(submission);
      if (isDone && mayBeOverwritten && isLast()) {
        const restoration = sendAndVerify({
          ...requestOptions,
          isStillNeeded: isLast,
          startWithLookup: true,
          maxRetries: Infinity,
        });
        requests.push(restoration);
        const result = await restoration.result;
        if (isLast()) options.onSuccess?.(result, input);
        await waitForServer(submission);
      }
      if (isLast()) submissions.set(id, undefined);
    };
    isChangeMade.then(restoreIfOverwritten, () => restoreIfOverwritten(false)).catch(logException);
    return submission;
  };

  return {
    send: (input: Input, form?: FormCallbacks): Promise<boolean> =>
      withResultTimeout((submittedForm) => {
        const last = getSubmissions().get(getId(input));
        if (!last || last.request.isResultKnown() || !isSameChange(last.input, input))
          return submit(input, submittedForm).isChangeMade;
        last.forms.push(submittedForm);
        last.request.checkNow();
        return last.isChangeMade;
      }, form),
  };
};
