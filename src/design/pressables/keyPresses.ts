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

/** By role. A browser presses its own links and boxes by these keys, but of ours only the buttons. */
export const keyPresses: Partial<Record<string, object>> = {
  checkbox: pressedBy(' '),
  link: pressedBy('Enter'),
  radio: pressedBy(' '),
  tab: pressedBy(' '),
};
