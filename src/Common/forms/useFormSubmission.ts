import { useNavigation } from '@react-navigation/native';
import { useEffect, useRef, useState } from 'react';

import { logException } from '@/app/logging';
import { showToast } from '@/design/Toast';
import { useTranslation } from '@/localisation';
import type { FormCallbacks } from '@/state/sending/withResultTimeout';
import { isEqual } from '@/state/sending/sendAndVerify';

import type { FormMessage } from './FormPage';

interface Sender<Input, Outcome> {
  prepare?: () => void;
  /** Resolves with the server's response, or with `false` if a later submission has replaced this one. */
  send: (input: Input, form: FormCallbacks) => Promise<Outcome | false>;
}

interface Options<Input> {
  /** Returns whether the form is still open. Needed for dialogs, which can close while their screen stays open. */
  isShown?: () => boolean;
  /**
   * Returns whether to log an error. Return `false` if the user can correct the error or `send` has already logged it.
   */
  needsReport?: (error: unknown) => boolean;
  /** Returns the error message for the user. If there is none, the form shows a general message. */
  onFailure?: (error: unknown) => string | undefined | Promise<string | undefined>;
  /** Returns the success message for the user. Omit this function if the screen shows the success in another way. */
  describeSuccess?: (input: Input) => string;
  /**
   * Called after a successful submission if the form is still open. This can happen after the form has already reported
   * a failure, because a response can arrive very late.
   */
  onDone?: (input: Input) => void;
}

/**
 * Submits a form and stores the result message. If the user has left the form, shows the message as a toast instead.
 */
export const useFormSubmission = <Input, Outcome extends NonNullable<unknown>>(
  { prepare, send }: Sender<Input, Outcome>,
  { isShown = () => true, needsReport = () => true, onFailure, describeSuccess, onDone }: Options<Input> = {},
) => {
  const { t } = useTranslation('shared');
  const { isFocused } = useNavigation();
  const [message, setMessage] = useState<FormMessage>();
  const [isSending, setIsSending] = useState(false);
  const latestSubmission = useRef<{ input: Input; isPending: boolean; isDiscarded: boolean }>(undefined);
  useEffect(() => prepare?.(), [prepare]);

  const tell = (next: FormMessage, showInForm = isShown()) => {
    if (showInForm) setMessage(next);
    if (!showInForm || !isFocused()) showToast({ type: next.variant, text: next.title });
  };

  /** Resolves with the server's response, or with `undefined` if the submission didn't succeed. */
  const submit = async (input: Input): Promise<Outcome | undefined> => {
    // Ignores the second of two quick presses, which can arrive before the submit button is disabled.
    if (latestSubmission.current?.isPending && isEqual(latestSubmission.current.input, input)) return undefined;
    const submission = { input, isPending: true, isDiscarded: false };
    const isLatest = () => latestSubmission.current === submission;
    const canShowInForm = () => isLatest() && isShown();
    latestSubmission.current = submission;
    setMessage(undefined);
    setIsSending(true);

    const showResult = (variant: FormMessage['variant'], title: string) => {
      if (!submission.isDiscarded) tell({ variant, title }, canShowInForm());
    };
    const reportLateSuccess = () => {
      if (!canShowInForm()) return false;
      setMessage(undefined);
      // The user may have changed the form since the submission, so the message says which values were saved.
      if (describeSuccess) showResult('success', `${t('errors.messages.saved_after_all')} ${describeSuccess(input)}`);
      onDone?.(input);
      return Boolean(describeSuccess);
    };
    const finish = () => {
      submission.isPending = false;
      if (isLatest()) setIsSending(false);
    };

    try {
      const outcome = await send(input, {
        isUserWaiting: () => canShowInForm() && isFocused(),
        showLateSuccess: reportLateSuccess,
      });
      finish();
      if (outcome === false) return undefined;
      if (describeSuccess) showResult('success', describeSuccess(input));
      if (canShowInForm()) onDone?.(input);
      return outcome;
    } catch (error) {
      if (needsReport(error)) logException(error);
      const text = await onFailure?.(error);
      finish();
      showResult('error', text ?? t('errors.messages.something_wrong'));
      return undefined;
    }
  };

  return {
    submit,
    isSending,
    message,
    /** Shows another message in the form, or as a toast if the user has left the form. */
    tell,
    /** Discards the result of the last submission, even if it arrives later. */
    forget() {
      if (latestSubmission.current) latestSubmission.current.isDiscarded = true;
      latestSubmission.current = undefined;
      setIsSending(false);
      setMessage(undefined);
    },
  };
};
