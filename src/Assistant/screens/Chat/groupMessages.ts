import { addDays } from 'date-fns/addDays';
import { startOfDay } from 'date-fns/startOfDay';

import type { MappedMessage } from '../../state/messages';

export interface MessageSection {
  title: string;
  messages: MappedMessage[];
}

/** Groups messages by day. A message without a valid time joins the group of the previous message. */
export const groupMessages = (messages: readonly MappedMessage[], getTitle: (date: Date) => string) => {
  const sections: MessageSection[] = [];
  // Compares timestamps instead of formatted dates. Each word of a streaming reply regroups all messages, so formatting
  // every date would be slow.
  let dayStart = 0;
  let dayEnd = 0;
  for (const message of messages) {
    let section = sections.at(-1);
    const time = Date.parse(message.createdAt);
    if (!section || time < dayStart || time >= dayEnd) {
      const date = Number.isNaN(time) ? new Date() : new Date(time);
      const title = getTitle(date);
      dayStart = startOfDay(date).getTime();
      // Doesn't add 24 hours, because days have a different length when the clocks change.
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
