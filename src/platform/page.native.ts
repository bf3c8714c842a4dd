import { setBackgroundColorAsync } from 'expo-system-ui';

import type { Stop } from './contract';

/** A phone's page is the window behind the app. It shows while the phone is turned. */
export const setPageColor = (color: string): void => void setBackgroundColorAsync(color).catch(() => undefined);

/** A phone's screen reader has a language of its own. */
export const setPageLanguage: (tag: string) => void = () => undefined;

type Press = { pageX: number; pageY: number };

/** A phone presses nothing by itself. */
export const filterPresses: (begin: (press: Press) => boolean) => void = () => undefined;

/** A phone's sheet keeps its screen reader to itself. */
export const keepFocusWithin: (sheet: unknown) => Stop = () => () => undefined;

/** A phone's window takes no key once it closes. */
export const pressEscape: () => void = () => undefined;
