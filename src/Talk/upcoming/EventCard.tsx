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

  if (!canCancel) return <PictureCard data={data} eventType={item.eventType} />;
  return item.eventType === 'EVENT' ? (
    <SessionCard data={data} defocused={defocused} id={item.event.id} />
  ) : (
    <RequestCard data={data} id={item.event.id} />
  );
};
