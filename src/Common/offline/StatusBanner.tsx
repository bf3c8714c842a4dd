import { memo, useEffect, useState } from 'react';
import { Animated, StyleSheet } from 'react-native';

import { AlertRegion } from '@/design/accessibility';
import { BodyText } from '@/design/text';
import { Colors, FontSizes, LineHeights } from '@/design/tokens';
import { device } from '@/platform/device';

/** The banner's height at the default text size, in points. */
export const BANNER_HEIGHT = 20;
const ANIMATION_CONFIG = { mass: 0.5 };

interface StatusBannerProps {
  title: string;
  visible?: boolean;
  backgroundColor?: string;
}

/** A status message. The banner takes up space in the layout, so it never covers the screen's content. */
export const StatusBanner = memo(function StatusBanner({
  title,
  visible = false,
  backgroundColor = 'dimgrey',
}: StatusBannerProps) {
  const [textHeight, setTextHeight] = useState(BANNER_HEIGHT);
  const target = visible ? textHeight : 0;
  const [{ value, height }] = useState(() => {
    const spring = new Animated.Value(target);
    // When the banner closes, the spring animation briefly goes below 0, which is an invalid height.
    return {
      value: spring,
      height: spring.interpolate({ inputRange: [0, 1], outputRange: [0, 1], extrapolateLeft: 'clamp' }),
    };
  });

  useEffect(() => {
    if (device.isReducedMotionEnabled.current()) value.setValue(target);
    else Animated.spring(value, { ...ANIMATION_CONFIG, toValue: target, useNativeDriver: false }).start();
  }, [value, target]);

  return (
    <Animated.View style={[styles.banner, { backgroundColor, height }]}>
      <AlertRegion>
        {visible && (
          <BodyText
            align="center"
            color={Colors.white}
            lineHeight={LineHeights.lineHeight20}
            onLayout={({ nativeEvent }) => setTextHeight(nativeEvent.layout.height)}
            sizes={[FontSizes.fontSize14]}
          >
            {title}
          </BodyText>
        )}
      </AlertRegion>
    </Animated.View>
  );
});

const styles = StyleSheet.create({
  banner: { alignItems: 'center', justifyContent: 'center', overflow: 'hidden' },
});
