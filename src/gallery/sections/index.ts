import type { ComponentType } from 'react';

import { createLazyScreen } from '@/app/navigation/createLazyScreen';

/** The gallery's sections, by their name in the URL, such as "/gallery/buttons". */
export const sections: Record<string, ComponentType> = {
  texts: createLazyScreen(() => import('./Texts')),
  colours: createLazyScreen(() => import('./Colours')),
  buttons: createLazyScreen(() => import('./Buttons')),
  icons: createLazyScreen(() => import('./Icons')),
  inputs: createLazyScreen(() => import('./Inputs')),
  forms: createLazyScreen(() => import('./Forms')),
  menus: createLazyScreen(() => import('./Menus')),
  cards: createLazyScreen(() => import('./Cards')),
  carousels: createLazyScreen(() => import('./Carousels')),
  shorts: createLazyScreen(() => import('./Shorts')),
  explore: createLazyScreen(() => import('./Explore')),
  headers: createLazyScreen(() => import('./Headers')),
  html: createLazyScreen(() => import('./Html')),
  player: createLazyScreen(() => import('./Player')),
  offline: createLazyScreen(() => import('./Offline')),
  loaders: createLazyScreen(() => import('./Loaders')),
  bars: createLazyScreen(() => import('./Bars')),
  answers: createLazyScreen(() => import('./Answers')),
  moods: createLazyScreen(() => import('./Moods')),
  charts: createLazyScreen(() => import('./Charts')),
  dialogs: createLazyScreen(() => import('./Dialogs')),
  feedback: createLazyScreen(() => import('./Feedback')),
};
