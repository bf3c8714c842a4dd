import { badDayTheme } from './badDayTheme';
import { conflictTheme } from './conflictTheme';
import { cookingTheme } from './cookingTheme';
import { focus } from './focus';
import { greetingTheme, open, thanksTheme } from './open';
import { sleep } from './sleep';
import type { CoachTheme } from './subject';
import { worryTheme } from './worryTheme';

/** Themes of a conversation with the AI coach. If several themes match a message, the first in this list applies. */
export const coachThemes = {
  conflict: conflictTheme,
  worry: worryTheme,
  sleep,
  focus,
  badDay: badDayTheme,
  cooking: cookingTheme,
  thanks: thanksTheme,
  greeting: greetingTheme,
  open,
} satisfies Record<string, CoachTheme>;

export type CoachThemeName = keyof typeof coachThemes | 'distress';
