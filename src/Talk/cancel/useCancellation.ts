import { useRef, useState } from 'react';

import { logException } from '@/app/logging';
import { NavigationService } from '@/app/navigation/NavigationService';
import { RouteName } from '@/app/navigation/routeNames';
import { showToast } from '@/design/Toast';
import { useTranslation } from '@/localisation';
import type { IsWaitedFor } from '@/state/sending/answerInTime';

import { useOneAtATime } from '../hooks/useOneAtATime';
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
  cancel: (cancellation: Cancellation<Reason>, isWaitedFor: IsWaitedFor) => Promise<string>;
  /** For failures that say more than that something went wrong. */
  getErrorText?: (error: unknown) => string | undefined;
}

/** For one opening of the dialog. Whoever has closed it meanwhile is told by a toast how the cancellation went. */
export const useCancellation = <Reason>(
  { setIsOpen, onDismiss, cancel, getErrorText }: CancellationOptions<Reason>,
  onError: (text: string) => void,
) => {
  const { t } = useTranslation('shared');
  const [status, setStatus] = useState<'open' | 'sending' | 'failed'>('open');
  const isClosed = useRef(false);

  const submit = useOneAtATime(async (cancellation: Cancellation<Reason>) => {
    setStatus('sending');
    let text: string;
    try {
      text = await cancel(cancellation, () => !isClosed.current);
    } catch (error) {
      logException(error);
      const errorText = getErrorText?.(error) ?? t('errors.messages.something_wrong');
      if (isClosed.current) showToast({ type: 'error', text: errorText });
      else onError(errorText);
      setStatus('failed');
      return;
    }
    if (!isClosed.current) {
      setIsOpen(false);
      NavigationService.navigate(RouteName.App, {
        screen: RouteName.AppMain,
        params: { screen: RouteName.TalkNavigator },
      });
    }
    showToast({ text });
  });

  const close = () => {
    isClosed.current = true;
    setIsOpen(false);
    if (status === 'sending') return;
    onDismiss();
    // It may have ended or changed since it was shown.
    refetchUpcoming().catch(logException);
  };

  return { isSubmitting: status === 'sending', submit, close };
};
