import type { MessagePart } from '../parts';

export interface ConversationTheme {
  /** Matches messages about this theme. The messages are in lower case and without apostrophes. */
  words: RegExp;
  /** The AI coach's first message when the user returns after talking about this theme. Missing for small talk. */
  followUp?: string;
  /** The AI coach sends these replies in order. Each reply must fit any answer to the previous one. */
  replies: MessagePart[][];
}
