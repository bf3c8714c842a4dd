interface KeyPress {
  key: string;
  repeat: boolean;
  target: unknown;
  currentTarget: { click(): void };
  preventDefault(): void;
}

const pressOnKey = (pressKey: string) => ({
  onKeyDownCapture(event: KeyPress) {
    // Ignores keys pressed in a nested element, such as a link in a checkbox label.
    if (event.key !== pressKey || event.target !== event.currentTarget) return;
    event.preventDefault();
    if (!event.repeat) event.currentTarget.click();
  },
});

const PRESS_KEYS = ['Enter', ' '];

const ignoreRepeats = {
  onKeyDownCapture(event: KeyPress) {
    if (event.repeat && PRESS_KEYS.includes(event.key) && event.target === event.currentTarget) event.preventDefault();
  },
};

/**
 * Keyboard handlers for browsers, by accessibility role. react-native-web only supports the keyboard on buttons, and
 * repeats the press while the user holds the key.
 */
export const keyboardHandlersByRole: Partial<Record<string, object>> = {
  button: ignoreRepeats,
  checkbox: pressOnKey(' '),
  link: pressOnKey('Enter'),
  radio: pressOnKey(' '),
  tab: pressOnKey(' '),
};
