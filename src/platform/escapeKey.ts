import type { Device } from './contract';

/** The latest first. */
let listeners: { press: () => boolean }[] = [];
let isPressed = false;

/** Also for a window that still takes the key although it is closing. */
export const pressEscape = () => void listeners.some(({ press }) => press());

/**
 * A `Modal` of react-native-web takes the key on its way up and stops the event before it gets here. The browser's own
 * dialogs have closed on its way down, and what lies beneath them must stay.
 */
const start = () => {
  globalThis.addEventListener?.('keydown', ({ key, isComposing }) => {
    isPressed = key === 'Escape' && !isComposing && !document.querySelector('dialog[open]');
  });
  globalThis.addEventListener?.('keyup', ({ key }) => {
    if (key === 'Escape' && isPressed) pressEscape();
    isPressed = false;
  });
};

let isStarted = false;

/** Escape closes in a browser what the back key closes on a phone. */
export const onEscapeKey: Device['onBackKey'] = (press) => {
  if (!isStarted) start();
  isStarted = true;
  const entry = { press };
  listeners = [entry, ...listeners];
  return () => {
    listeners = listeners.filter((other) => other !== entry);
  };
};
