import { useNavigation } from '@react-navigation/native';
import { useEffect, useRef, useState } from 'react';

import { logException } from '@/app/logging';
import { showToast } from '@/design/Toast';
import { useTranslation } from '@/localisation';
import type { Form } from '@/state/sending/answerInTime';
import { isEqual } from '@/state/sending/deliver';

import type { FormMessage } from './FormPage';

interface Sender<Input, Outcome> {
  prepare?: () => void;
  /** False where a later press has taken over. */
  send: (input: Input, form: Form) => Promise<Outcome | false>;
}

interface Options<Input> {
  /** For what can be closed on its screen, as a dialog. Opened again, it goes on where it was. */
  isShown?: () => boolean;
  /** What people can mend themselves isn't reported, nor what the sender has reported. */
  needsReport?: (error: unknown) => boolean;
  /** What to say of a failure, if it's more than that something went wrong. */
  onFailure?: (error: unknown) => string | undefined | Promise<string | undefined>;
  /** What to say when it's done, where that doesn't show by itself. */
  describeSuccess?: (input: Input) => string;
  /** For what is still shown: leads on, also when it was done although it had been told as failed. */
  onDone?: (input: Input) => void;
}

/**
 * For each form that sends something: its `submit`, and how that went. Whoever has left it meanwhile is told wherever they
 * are.
 */
export const useSender = <Input, Outcome extends NonNullable<unknown>>(
  { prepare, send }: Sender<Input, Outcome>,
  { isShown = () => true, needsReport = () => true, onFailure, describeSuccess, onDone }: Options<Input> = {},
) => {
  const { t } = useTranslation('shared');
  const { isFocused } = useNavigation();
  const [message, setMessage] = useState<FormMessage>();
  const [isSending, setIsSending] = useState(false);
  /** The press whose end shows here. */
  const latest = useRef<{ input: Input; isOpen: boolean; isForgotten: boolean }>(undefined);
  useEffect(() => prepare?.(), [prepare]);

  const tell = (next: FormMessage, isHere = isShown()) => {
    if (isHere) setMessage(next);
    if (!isHere || !isFocused()) showToast({ type: next.variant, text: next.title });
  };

  /** Gives what the service has now, or nothing where it failed. */
  const submit = async (input: Input): Promise<Outcome | undefined> => {
    // A disabled button comes too late for the second of two quick presses.
    if (latest.current?.isOpen && isEqual(latest.current.input, input)) return undefined;
    const press = { input, isOpen: true, isForgotten: false };
    const isLatest = () => latest.current === press;
    const isHere = () => isLatest() && isShown();
    latest.current = press;
    setMessage(undefined);
    setIsSending(true);

    const tellEnd = (variant: FormMessage['variant'], title: string) => {
      if (!press.isForgotten) tell({ variant, title }, isHere());
    };
    const takeFailureBack = () => {
      if (!isHere()) return false;
      setMessage(undefined);
      // Something else may stand in the form by now.
      if (describeSuccess) tellEnd('success', `${t('errors.messages.saved_after_all')} ${describeSuccess(input)}`);
      onDone?.(input);
      return Boolean(describeSuccess);
    };
    const end = () => {
      press.isOpen = false;
      if (isLatest()) setIsSending(false);
    };

    try {
      const outcome = await send(input, { isWaitedFor: () => isHere() && isFocused(), takeFailureBack });
      end();
      if (outcome === false) return undefined;
      if (describeSuccess) tellEnd('success', describeSuccess(input));
      if (isHere()) onDone?.(input);
      return outcome;
    } catch (error) {
      if (needsReport(error)) logException(error);
      const text = await onFailure?.(error);
      end();
      tellEnd('error', text ?? t('errors.messages.something_wrong'));
      return undefined;
    }
  };

  return {
    submit,
    isSending,
    message,
    /** For what else the form has to say. */
    tell,
    /** Nobody wants to know any more how the last press went. */
    forget() {
      if (latest.current) latest.current.isForgotten = true;
      latest.current = undefined;
      setIsSending(false);
      setMessage(undefined);
    },
  };
};
