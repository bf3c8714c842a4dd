import { addDays } from 'date-fns/addDays';
import { startOfDay } from 'date-fns/startOfDay';

import type { MappedMessage } from '../../state/messages';

export interface MessageSection {
  title: string;
  messages: MappedMessage[];
}

/** Puts together what was said on one day. A message without a readable time stays with those before it. */
export const groupMessages = (messages: readonly MappedMessage[], getTitle: (date: Date) => string) => {
  const sections: MessageSection[] = [];
  // Each word of an answer groups all messages again, and to ask for the day of each of them takes long.
  let dayStart = 0;
  let dayEnd = 0;
  for (const message of messages) {
    let section = sections.at(-1);
    const time = Date.parse(message.createdAt);
    if (!section || time < dayStart || time >= dayEnd) {
      const date = Number.isNaN(time) ? new Date() : new Date(time);
      const title = getTitle(date);
      dayStart = startOfDay(date).getTime();
      // Where clocks change at midnight, a day doesn't begin at the same time as the next.
      dayEnd = startOfDay(addDays(date, 1)).getTime();
      if (section?.title !== title) {
        section = { title, messages: [] };
        sections.push(section);
      }
    }
    section.messages.push(message);
  }
  return sections;
};
