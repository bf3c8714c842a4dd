import type { enGB } from './en-GB';

/** What it lacks is read from British English. */
export type Catalogue = { readonly [Namespace in keyof typeof enGB]?: object };

/** By language. Each is loaded when the app turns to it; British English is always there. */
export const catalogues: Readonly<Record<string, () => Promise<Catalogue>>> = {
  'en-AU': async () => (await import('./en-AU')).enAU,
  'en-US': async () => (await import('./en-US')).enUS,
};
