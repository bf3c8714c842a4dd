import type { Part } from '../parts';

export interface Subject {
  /** Which people use who mean it, in lower case and without apostrophes. */
  words: RegExp;
  /** Takes it up again on another day. Small talk has none. */
  followUp?: string;
  /** In the order in which a talk goes. Each fits whatever was answered to the one before. */
  replies: Part[][];
}
