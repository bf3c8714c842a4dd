import { isSameDay } from 'date-fns/isSameDay';
import { isValid } from 'date-fns/isValid';

import type { MappedMessage } from '../../state/messages';

export interface MessageSection {
  title: string;
  date: Date;
  messages: MappedMessage[];
}

/** Puts together what was said on one day. A message without a readable time stays with those before it. */
export const groupMessages = (messages: readonly MappedMessage[], getTitle: (date: Date) => string) => {
  const sections: MessageSection[] = [];
  for (const message of messages) {
    const section = sections.at(-1);
    const time = new Date(message.createdAt);
    const date = isValid(time) ? time : (section?.date ?? new Date());
    const title = section && isSameDay(date, section.date) ? section.title : getTitle(date);
    if (section?.title === title) section.messages.push(message);
    else sections.push({ title, date, messages: [message] });
  }
  return sections;
};
