import { badDayTheme } from './badDayTheme';
import { conflictTheme } from './conflictTheme';
import { cookingTheme } from './cookingTheme';
import { focusTheme } from './focusTheme';
import { greetingTheme, fallbackTheme, thanksTheme } from './generalThemes';
import { sleepTheme } from './sleepTheme';
import type { ConversationTheme } from './subject';
import { worryTheme } from './worryTheme';

/** Themes of a conversation with the AI coach. If several themes match a message, the first in this list applies. */
export const conversationThemes = {
  conflict: conflictTheme,
  worry: worryTheme,
  sleep: sleepTheme,
  focus: focusTheme,
  badDay: badDayTheme,
  cooking: cookingTheme,
  thanks: thanksTheme,
  greeting: greetingTheme,
  open: fallbackTheme,
} satisfies Record<string, ConversationTheme>;

export type ConversationThemeName = keyof typeof conversationThemes | 'distress';
