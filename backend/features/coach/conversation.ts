import { randomUUID } from 'node:crypto';

import type { Part } from './parts';
import type { Theme } from './themes';

declare module '../../content/people' {
  interface Person {
    /** With the coach, oldest first. */
    conversation?: Message[];
  }
}

export interface Message {
  id: string;
  createdAt: string;
  role: 'user' | 'assistant';
  /** Voice for what was said in a call. */
  type: 'text' | 'voice';
  parts: Part[];
  /** What a reply is about. Of several messages only the first has it. */
  theme?: Theme;
}

export const createMessage = (message: Pick<Message, 'role' | 'parts'> & Partial<Message>): Message => ({
  id: randomUUID(),
  createdAt: new Date().toISOString(),
  type: 'text',
  ...message,
});
