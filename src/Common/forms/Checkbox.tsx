import { memo, type ReactNode, useEffect, useState } from 'react';
import { Animated, StyleSheet, View } from 'react-native';

import { Tick } from '@/design/icons';
import { Touchable } from '@/design/pressables';
import { getHitSlopForSize } from '@/design/responsive';
import { useTheme } from '@/design/theme';
import { device } from '@/platform/device';

interface Props {
  checked?: boolean;
  /** Receives the new value. The checkbox only changes when the parent passes this value as `checked`. */
  onPress: (checked: boolean) => void;
  label?: ReactNode;
  accessibilityLabel: string;
  testID?: string;
}

export const Checkbox = memo(function Checkbox({ checked = false, onPress, label, accessibilityLabel, testID }: Props) {
  const { border, background, primary, staticPalette } = useTheme().colors;
  const [opacity] = useState(() => new Animated.Value(checked ? 1 : 0));

  useEffect(() => {
    const duration = device.isReducedMotionEnabled.current() ? 0 : 100;
    const fade = Animated.timing(opacity, { toValue: checked ? 1 : 0, duration, useNativeDriver: true });
    fade.start();
    return () => fade.stop();
  }, [checked, opacity]);

  return (
    <View style={styles.field}>
      <Touchable
        accessibilityLabel={accessibilityLabel}
        accessibilityRole="checkbox"
        activeOpacity={1}
        aria-checked={checked}
        hitSlop={getHitSlopForSize({ width: 48, height: 33 })}
        onPress={() => onPress(!checked)}
        style={styles.row}
        testID={testID}
      >
        <View style={[styles.box, { backgroundColor: background.secondary, borderColor: border.secondary }]}>
          <Animated.View style={[styles.tick, { backgroundColor: primary, opacity }]}>
            <Tick height={18} primaryColor={staticPalette.white} secondaryColor={staticPalette.white} width={18} />
          </Animated.View>
        </View>
        <View style={styles.label}>{label}</View>
      </Touchable>
    </View>
  );
});

const styles = StyleSheet.create({
  field: { width: '100%', marginBottom: 12 },
  // The padding enlarges the touch area. The negative margin keeps the layout unchanged.
  row: { flexDirection: 'row', flexWrap: 'wrap', margin: -6, padding: 6 },
  box: { width: 19, height: 19, alignItems: 'center', justifyContent: 'center', borderWidth: 1, borderRadius: 6 },
  tick: { width: 18, height: 18, overflow: 'hidden', borderRadius: 3 },
  label: { flex: 1, flexDirection: 'row', alignItems: 'center', marginLeft: 16 },
});
