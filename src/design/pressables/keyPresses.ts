interface KeyPress {
  key: string;
  repeat: boolean;
  target: unknown;
  currentTarget: { click(): void };
  preventDefault(): void;
}

const pressedBy = (pressingKey: string) => ({
  onKeyDownCapture(event: KeyPress) {
    // A link inside a box has a key of its own.
    if (event.key !== pressingKey || event.target !== event.currentTarget) return;
    event.preventDefault();
    if (!event.repeat) event.currentTarget.click();
  },
});

const PRESSING_KEYS = ['Enter', ' '];

const pressedOnce = {
  onKeyDownCapture(event: KeyPress) {
    if (event.repeat && PRESSING_KEYS.includes(event.key) && event.target === event.currentTarget)
      event.preventDefault();
  },
};

/**
 * By role. A browser presses its own links and boxes by these keys, but of ours only the buttons, and those again and again
 * while a key is held.
 */
export const keyPresses: Partial<Record<string, object>> = {
  button: pressedOnce,
  checkbox: pressedBy(' '),
  link: pressedBy('Enter'),
  radio: pressedBy(' '),
  tab: pressedBy(' '),
};
