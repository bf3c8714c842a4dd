import { useFeatureFlag } from '@/app/featureFlags';
import { useTranslation } from '@/localisation';

import { getEventData, type UpcomingSessionOrRequest } from '../meeting/getEventData';
import { LegacySessionCard } from './LegacySessionCard';
import { BookingRequestCard } from './BookingRequestCard';
import { SessionCard } from './SessionCard';

type EventCardProps = UpcomingSessionOrRequest & {
  /** Gives the card a grey background. Set while the user still has to answer questions before the session. */
  defocused?: boolean;
};

/**
 * Card of a session or booking request. Users without the feature flag for cancelling see the older design of the card,
 * which has no cancel button.
 */
export const EventCard = ({ defocused = false, ...item }: EventCardProps) => {
  const { t } = useTranslation('talk');
  const canCancel = useFeatureFlag('talk-cancel-booking-not-within-24-hours');
  const data = getEventData(t, item);

  // The key resets the card's state when the card shows another session or request.
  const { id } = item.event;
  if (!canCancel) return <LegacySessionCard data={data} eventType={item.eventType} key={id} />;
  return item.eventType === 'EVENT' ? (
    <SessionCard data={data} defocused={defocused} id={id} key={id} />
  ) : (
    <BookingRequestCard data={data} id={id} key={id} />
  );
};
