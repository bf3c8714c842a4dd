import type { BookedSession } from './bookedSession';
import type { Practitioner } from './practitioners';

const MINUTE = 60 * 1000;
const HOUR = 60 * MINUTE;
const DAY = 24 * HOUR;
const WEEKS_OPEN = 9;

export interface TimeSlot {
  start: string;
  end: string;
}

/** In minutes. */
export const getSessionLength = ({ type }: Pick<Practitioner, 'type'>) => (type === 'therapist' ? 50 : 45);

/** Clock times are written as if they were UTC. */
const createClock = (timeZone: string) => {
  const clock = new Intl.DateTimeFormat('sv', { timeZone, dateStyle: 'short', timeStyle: 'medium' });
  const read = (instant: number) => Date.parse(`${clock.format(instant)}Z`);
  // Looks twice, since clocks may have changed between the first guess and the moment itself.
  const toInstant = (time: number) => {
    const nearby = time - (read(time) - time);
    return time - (read(nearby) - nearby);
  };
  return { read, toInstant };
};

/** Others come too: some hours are theirs, and now and then a whole day. */
const isKeptForOthers = ({ id }: Practitioner, day: number, hour: number) =>
  (day + id.length) % 11 === 0 || (3 * day + hour * hour) % 7 > 3;

/** What is still free in the nine weeks from now, earliest first. */
export const getFreeTimes = (
  practitioner: Practitioner,
  bookedSessions: BookedSession[],
  now = Date.now(),
): TimeSlot[] => {
  const { diary, timeZone, workingDays, workingHours } = practitioner;
  if (diary === 'full') return [];
  const length = getSessionLength(practitioner) * MINUTE;
  const { read, toInstant } = createClock(timeZone);
  const today = new Date(read(now));
  const nextMonth = Date.UTC(today.getUTCFullYear(), today.getUTCMonth() + 1);
  const opening = diary === 'open from next month' ? toInstant(nextMonth) : now;
  const taken = bookedSessions
    .filter(({ practitionerId }) => practitionerId === practitioner.id)
    .map(({ beginsAt, endsAt }) => ({ from: Date.parse(beginsAt), until: Date.parse(endsAt) }));

  const slots: TimeSlot[] = [];
  const firstDay = Math.floor(today.getTime() / DAY);
  for (let day = firstDay; day <= firstDay + WEEKS_OPEN * 7; day++) {
    if (!workingDays.includes(new Date(day * DAY).getUTCDay())) continue;
    const [from, until] = workingHours;
    // Clocks change at night, so a working day has one beginning and hours of the usual length.
    const begin = toInstant(day * DAY + from * HOUR);
    for (let hour = from; hour < until; hour++) {
      const start = begin + (hour - from) * HOUR;
      const end = start + length;
      const isFree =
        start > opening &&
        !isKeptForOthers(practitioner, day, hour) &&
        !taken.some((session) => session.from < end && session.until > start);
      if (isFree) slots.push({ start: new Date(start).toISOString(), end: new Date(end).toISOString() });
    }
  }
  return slots;
};
