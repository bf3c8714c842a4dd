import { track } from '@/app/tracking';

import { bookingRequestCancellationSender } from './cancellationSenders';
import { CancelModal } from './CancelModal';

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

export const CancelEventRequestModal = ({ eventRequestId, isOpen, setIsOpen }: CancelEventRequestModalProps) => (
  <CancelModal
    createInput={({ cancellationReasonType, cancellationReason }) => {
      track('talk-event-request-cancelled', { eventRequestId });
      const reason = cancellationReasonType === 'other' ? cancellationReason : cancellationReasonType;
      return { id: eventRequestId, reason };
    }}
    isOpen={isOpen}
    onDismiss={() => track('talk-event-request-cancellation-abandoned', { eventRequestId })}
    reasonList={CANCELLATION_REASON_LIST}
    sender={bookingRequestCancellationSender}
    setIsOpen={setIsOpen}
  />
);
