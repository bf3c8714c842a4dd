import type { PropsWithChildren } from 'react';
import { type GestureResponderEvent, StyleSheet, View } from 'react-native';

import { beginPress, movePress, pressKey } from '@/app/navigation/quickPresses';
import { device } from '@/platform/device';

const keepQuickPress = (event: GestureResponderEvent) => {
  // Nobody is asked. If the guard took the press, nothing below could be scrolled with it.
  if (!beginPress(event.nativeEvent)) event.stopPropagation();
  return false;
};

const followPress = ({ nativeEvent }: GestureResponderEvent) => {
  movePress(nativeEvent);
  return false;
};

interface KeyPress {
  key: string;
  preventDefault(): void;
  stopPropagation(): void;
}

/** React Native's types don't know them. */
const keyHandlers: object = {
  onKeyDownCapture(event: KeyPress) {
    // What is typed is always meant.
    if (pressKey(event.key) || device.getFieldAtRisk()) return;
    event.preventDefault();
    event.stopPropagation();
  },
};

/** Goes around all that can be pressed in a window, and keeps the second of two quick presses from what has just come. */
export const PressGuard = ({ children }: PropsWithChildren) => (
  <View
    {...keyHandlers}
    onMoveShouldSetResponderCapture={followPress}
    onStartShouldSetResponderCapture={keepQuickPress}
    style={styles.guarded}
  >
    {children}
  </View>
);

const styles = StyleSheet.create({
  guarded: { flex: 1 },
});
