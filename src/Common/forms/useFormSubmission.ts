import { useNavigation } from '@react-navigation/native';
import { useEffect, useRef, useState } from 'react';

import { type FormHandle, hasEqualJson } from '@/state/sending/createReportingSender';

import type { FormMessage } from './FormPage';

export interface Sender<Input> {
  prepareToSend?: () => void;
  /** Resolves with a falsy value if a later submission has replaced this one. */
  send: (input: Input, form: FormHandle<Input>) => Promise<unknown>;
}

interface Options<Input> {
  /** Needed for a dialog, which can be closed while its component stays mounted. */
  isOpen?: boolean;
  /**
   * Called after a successful submission if the form is still open. This can happen after the form has already reported
   * a failure, because a response can arrive very late. `savedInput` differs from `input` if the server has saved an
   * earlier submission instead.
   */
  onDone?: (input: Input, savedInput: Input) => void;
}

/** Submits a form. If the user has left the form, the sender shows the result as a toast. */
export const useFormSubmission = <Input>(
  { prepareToSend, send }: Sender<Input>,
  { isOpen = true, onDone }: Options<Input> = {},
) => {
  const { isFocused } = useNavigation();
  const isFormOpen = useRef(false);
  const latest = useRef<{ input: Input; isPending: boolean; isIgnored: boolean }>(undefined);
  const [isSending, setIsSending] = useState(false);
  const [message, setMessage] = useState<FormMessage>();

  useEffect(() => prepareToSend?.(), [prepareToSend]);
  useEffect(() => {
    isFormOpen.current = isOpen;
    return () => {
      isFormOpen.current = false;
    };
  }, [isOpen]);

  return {
    /** Resolves with whether the submission has succeeded in time. */
    async submit(input: Input): Promise<boolean> {
      // Ignores the second of two quick presses, which can arrive before the submit button is disabled.
      if (latest.current?.isPending && hasEqualJson(latest.current.input, input)) return false;
      const submission = { input, isPending: true, isIgnored: false };
      const isCurrent = () => latest.current === submission && isFormOpen.current;
      latest.current = submission;
      setIsSending(true);

      const isDone = await send(input, {
        isVisible: () => submission.isIgnored || (isCurrent() && isFocused()),
        showResult({ variant, title, savedInput }) {
          if (!isCurrent()) return;
          setMessage(title ? { variant, title } : undefined);
          if (savedInput !== undefined) onDone?.(input, savedInput);
        },
      }).then(Boolean, () => false);
      submission.isPending = false;
      if (latest.current === submission) setIsSending(false);
      return isDone;
    },
    isSending,
    /** The result of the last submission. Stays until there is a new one, so that the form doesn't jump. */
    message,
    /** Removes the message, and ignores the result of a pending submission. */
    reset() {
      if (latest.current?.isPending) latest.current.isIgnored = true;
      latest.current = undefined;
      setIsSending(false);
      setMessage(undefined);
    },
  };
};
