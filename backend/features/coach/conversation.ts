import { randomUUID } from 'node:crypto';

import type { MessagePart } from './parts';
import type { ConversationThemeName } from './themes';

declare module '../../content/people' {
  interface Person {
    /** The user's conversation with the AI coach, oldest message first. */
    conversation?: Message[];
  }
}

export interface Message {
  id: string;
  createdAt: string;
  role: 'user' | 'assistant';
  /** `voice` for messages that the user or the AI coach spoke in a voice call. */
  type: 'text' | 'voice';
  parts: MessagePart[];
  /** Topic of the AI coach's reply. If a reply has several messages, only the first one has a theme. */
  theme?: ConversationThemeName;
}

export const createMessage = (message: Pick<Message, 'role' | 'parts'> & Partial<Message>): Message => ({
  id: randomUUID(),
  createdAt: new Date().toISOString(),
  type: 'text',
  ...message,
});
