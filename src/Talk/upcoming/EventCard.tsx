import { useFeatureFlag } from '@/app/featureFlags';
import { useTranslation } from '@/localisation';

import { getEventData, type UpcomingItem } from '../meeting/getEventData';
import { PictureCard } from './PictureCard';
import { RequestCard } from './RequestCard';
import { SessionCard } from './SessionCard';

type EventCardProps = UpcomingItem & {
  /** Something else comes first. */
  defocused?: boolean;
};

/** Only the newer cards can be cancelled. */
export const EventCard = ({ defocused = false, ...item }: EventCardProps) => {
  const { t } = useTranslation('talk');
  const canCancel = useFeatureFlag('talk-cancel-booking-not-within-24-hours');
  const data = getEventData(t, item);

  // Nothing that was begun with one goes over to the next.
  const { id } = item.event;
  if (!canCancel) return <PictureCard data={data} eventType={item.eventType} key={id} />;
  return item.eventType === 'EVENT' ? (
    <SessionCard data={data} defocused={defocused} id={id} key={id} />
  ) : (
    <RequestCard data={data} id={id} key={id} />
  );
};
