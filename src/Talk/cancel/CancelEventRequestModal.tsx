import { track } from '@/app/tracking';
import { useTranslation } from '@/localisation';
import { gateway } from '@/state';

import { CANCEL_EVENT_REQUEST_MUTATION } from '../gateway/sessionDocuments';
import { sendOnce } from '../hooks/sendOnce';
import { CancelModal } from './CancelModal';
import type { Cancellation } from './useCancellation';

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

  const cancel = async ({
    cancellationReasonType,
    cancellationReason,
  }: Cancellation<(typeof CANCELLATION_REASON_LIST)[number]>) => {
    const reason = cancellationReasonType === 'other' ? cancellationReason : cancellationReasonType;
    track('talk-event-request-cancelled', { eventRequestId });
    const send = async () => {
      const { data } = await gateway.mutate({
        mutation: CANCEL_EVENT_REQUEST_MUTATION,
        variables: { input: { id: eventRequestId, reason } },
      });
      if (data?.cancelEventRequest !== true) throw new Error(`Failed to cancel request ID: ${eventRequestId}`);
    };
    await sendOnce(send, ({ requests }) => requests.every(({ id }) => id !== eventRequestId));
  };

  return (
    <CancelModal
      cancel={cancel}
      isOpen={isOpen}
      onDismiss={() => track('talk-event-request-cancellation-abandoned', { eventRequestId })}
      reasonList={CANCELLATION_REASON_LIST}
      setIsOpen={setIsOpen}
      successText={t('session.cancel_session_request.toast.cancel')}
    />
  );
};
