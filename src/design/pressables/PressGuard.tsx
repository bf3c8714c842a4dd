import { type PropsWithChildren, useSyncExternalStore } from 'react';
import { type GestureResponderEvent, StyleSheet, View } from 'react-native';

import { beginPress, getShield, movePress, onShieldChange, pressKey, SHIELD_SIZE } from '@/app/navigation/quickPresses';
import { device } from '@/platform/device';

/** An iPhone draws its sheets above it, so the guard takes the press as well. */
const Shield = () => {
  const shield = useSyncExternalStore(onShieldChange, getShield);
  if (!shield || shield === 'keys') return null;

  return (
    <View
      // Phones would leave out a view that draws nothing.
      collapsable={false}
      style={[
        styles.shield,
        shield === 'everything'
          ? StyleSheet.absoluteFill
          : {
              left: shield.pageX - SHIELD_SIZE / 2,
              top: shield.pageY - SHIELD_SIZE / 2,
              width: SHIELD_SIZE,
              height: SHIELD_SIZE,
            },
      ]}
    />
  );
};

const keepQuickPress = ({ nativeEvent }: GestureResponderEvent) => !beginPress(nativeEvent);

const followPress = ({ nativeEvent }: GestureResponderEvent) => {
  movePress(nativeEvent);
  return false;
};

interface KeyPress {
  key: string;
  preventDefault(): void;
  stopPropagation(): void;
}

/** The toolkit's types don't know them. */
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
    <Shield />
  </View>
);

const styles = StyleSheet.create({
  guarded: { flex: 1 },
  // A browser would take two presses for a choice of text, and let them through a window that is closing.
  shield: { position: 'absolute', pointerEvents: 'auto', userSelect: 'none' },
});
