import { memo, useId, useLayoutEffect, useState } from 'react';
import { Animated, Easing, StyleSheet, View } from 'react-native';

import { BodyText } from '@/design/text';
import { useTheme } from '@/design/theme';
import { FontSizes } from '@/design/tokens';
import { device } from '@/platform/device';

type Name =
  | { label: string; accessibilityLabel?: undefined }
  /** A progress bar without a visible label needs a name for screen readers. */
  | { label?: undefined; accessibilityLabel: string };

type ProgressBarProps = Name & {
  /** A percentage from 0 to 100. */
  progress: number;
  labelPosition?: 'top' | 'left' | 'right';
};

export const ProgressBar = memo(function ProgressBar({
  progress,
  label,
  accessibilityLabel = label,
  labelPosition = 'top',
}: ProgressBarProps) {
  const { text, border } = useTheme().colors;
  const labelId = useId();
  const value = Math.round(Math.min(100, Math.max(0, progress)));
  const [{ filled, width }] = useState(() => {
    const animated = new Animated.Value(0);
    return { filled: animated, width: animated.interpolate({ inputRange: [0, 100], outputRange: ['0%', '100%'] }) };
  });

  useLayoutEffect(() => {
    if (device.isReducedMotionEnabled.current()) filled.setValue(value);
    else {
      const easing = Easing.out(Easing.ease);
      Animated.timing(filled, { toValue: value, duration: 200, easing, useNativeDriver: false }).start();
    }
  }, [filled, value]);

  return (
    <View style={layouts[labelPosition]}>
      {label && (
        <BodyText
          color={text.secondary}
          id={labelId}
          sizes={[FontSizes.fontSize14]}
          style={labelStyles[labelPosition]}
          testID="progress-bar-label"
        >
          {label}
        </BodyText>
      )}
      <View
        accessibilityLabel={accessibilityLabel}
        accessible
        aria-labelledby={label && labelId}
        aria-valuemax={100}
        aria-valuemin={0}
        aria-valuenow={value}
        role="progressbar"
        style={[styles.track, { borderColor: border.primary }]}
      >
        <Animated.View style={[styles.fill, { width, backgroundColor: border.success }]}>
          <View style={[styles.end, { borderColor: border.primary }, value > 0 && value < 100 && styles.divider]} />
        </Animated.View>
      </View>
    </View>
  );
});

const styles = StyleSheet.create({
  track: { width: '100%', flexShrink: 1, height: 10, borderWidth: 1, borderRadius: 25, overflow: 'hidden' },
  fill: { height: 8, borderRadius: 3 },
  end: { ...StyleSheet.absoluteFill, borderRadius: 25 },
  divider: { borderRightWidth: 1 },
});

const layouts = StyleSheet.create({
  top: {},
  left: { flexDirection: 'row', alignItems: 'center' },
  right: { flexDirection: 'row-reverse', alignItems: 'center' },
});

const labelStyles = StyleSheet.create({
  top: { marginBottom: 6 },
  left: { flexShrink: 0, marginRight: 12 },
  right: { flexShrink: 0, marginLeft: 12 },
});
