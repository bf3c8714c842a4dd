import { useRef } from 'react';

import { logException } from '@/app/logging';
import { NavigationService } from '@/app/navigation/NavigationService';
import { RouteName } from '@/app/navigation/routeNames';
import { useSender } from '@/Common/forms';
import { showToast } from '@/design/Toast';
import type { Form } from '@/state/sending/answerInTime';

import { refetchUpcoming } from '../hooks/useUpcomingBookingsAndRequests';

export interface Cancellation<Reason> {
  cancellationReasonType: Reason | 'other';
  /** What was typed under "Other", even if another reason was chosen after that. */
  cancellationReason: string;
}

export interface CancellationOptions<Reason> {
  setIsOpen: (isOpen: boolean) => void;
  /** Closed without cancelling. */
  onDismiss: () => void;
  /** Gives what to say. Rejects when it's still there to be cancelled. */
  cancel: (cancellation: Cancellation<Reason>, form: Form) => Promise<string>;
  /** For failures that say more than that something went wrong. */
  getErrorText?: (error: unknown) => string | undefined;
}

/** For one opening of the dialog. */
export const useCancellation = <Reason>(
  { setIsOpen, onDismiss, cancel, getErrorText }: CancellationOptions<Reason>,
  onFailure: () => void,
) => {
  const isOpen = useRef(true);
  const { submit, isSending, message, forget } = useSender(
    { send: cancel },
    {
      isShown: () => isOpen.current,
      onFailure(error) {
        onFailure();
        return getErrorText?.(error);
      },
      onDone() {
        setIsOpen(false);
        NavigationService.navigate(RouteName.App, {
          screen: RouteName.AppMain,
          params: { screen: RouteName.TalkNavigator },
        });
      },
    },
  );

  return {
    isSending,
    errorText: message?.title,
    forgetError: forget,
    async submit(cancellation: Cancellation<Reason>) {
      const text = await submit(cancellation);
      if (text) showToast({ text });
    },
    close() {
      isOpen.current = false;
      setIsOpen(false);
      if (isSending) return;
      onDismiss();
      // It may have ended or changed since it was shown.
      refetchUpcoming().catch(logException);
    },
  };
};
