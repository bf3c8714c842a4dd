import { logException } from '@/app/logging';
import { track } from '@/app/tracking';
import { useTranslation } from '@/localisation';
import type { FormCallbacks } from '@/state/sending/withResultTimeout';

import { refetchUpcomingSessionsAndRequests } from '../hooks/useUpcomingBookingsAndRequests';
import { RequestAlreadyAcceptedError, bookingRequestCancellationSender } from './cancellationSenders';
import { CancelModal } from './CancelModal';
import type { CancellationInput } from './useCancellationDialog';

export const CANCELLATION_REASON_LIST = [
  'no_practitioner_response',
  'session_not_needed',
  'found_another_practitioner',
] as const;

interface CancelEventRequestModalProps {
  eventRequestId: string;
  isOpen: boolean;
  setIsOpen: (isOpen: boolean) => void;
}

export const CancelEventRequestModal = ({ eventRequestId, isOpen, setIsOpen }: CancelEventRequestModalProps) => {
  const { t } = useTranslation('talk');

  const cancel = async (
    { cancellationReasonType, cancellationReason }: CancellationInput<(typeof CANCELLATION_REASON_LIST)[number]>,
    form: FormCallbacks,
  ) => {
    const reason = cancellationReasonType === 'other' ? cancellationReason : cancellationReasonType;
    track('talk-event-request-cancelled', { eventRequestId });
    try {
      await bookingRequestCancellationSender.send({ id: eventRequestId, reason }, form);
      return t('session.cancel_session_request.toast.cancel');
    } catch (error) {
      if (!(error instanceof RequestAlreadyAcceptedError)) throw error;
      refetchUpcomingSessionsAndRequests().catch(logException);
      return t('booking_flow.button.booking_success');
    }
  };

  return (
    <CancelModal
      cancel={cancel}
      isOpen={isOpen}
      onDismiss={() => track('talk-event-request-cancellation-abandoned', { eventRequestId })}
      reasonList={CANCELLATION_REASON_LIST}
      setIsOpen={setIsOpen}
    />
  );
};
