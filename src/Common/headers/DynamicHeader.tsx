import { memo } from 'react';
import { Animated, StyleSheet, View } from 'react-native';

import { HideAccessibilityElements } from '@/design/accessibility';
import { useWindowSize } from '@/design/responsive';
import { HeadingText } from '@/design/text';
import { useTheme } from '@/design/theme';
import { FontSizes } from '@/design/tokens';

import type { BackButtonProps } from '../BackButton';
import { BackButtonNavigation } from './BackButtonNavigation';
import { SCROLL_DISTANCE_TO_SHOW_HEADER } from './useScrollOffset';

interface Props {
  /** The page's scroll offset, from `useScrollOffset`. */
  animatedHeaderValue: Animated.Value;
  title: string;
  backHandler?: BackButtonProps['onPress'];
}

const sizes = [FontSizes.fontSize14];

/** A page header whose title fades in when the user scrolls past the page's own title. */
export const DynamicHeader = memo(function DynamicHeader({ animatedHeaderValue, title, backHandler }: Props) {
  const { border } = useTheme().colors;
  const { width } = useWindowSize();
  const fadeIn = (inputRange: [number, number]) => ({
    opacity: animatedHeaderValue.interpolate({ inputRange, outputRange: [0, 1], extrapolate: 'clamp' }),
  });

  return (
    <View style={styles.header}>
      <BackButtonNavigation onPress={backHandler} style={styles.back} />
      <Animated.View style={[{ maxWidth: width - 88 }, fadeIn([30, SCROLL_DISTANCE_TO_SHOW_HEADER])]}>
        <HideAccessibilityElements>
          <HeadingText numberOfLines={1} sizes={sizes}>
            {title}
          </HeadingText>
        </HideAccessibilityElements>
      </Animated.View>
      <Animated.View style={[styles.line, { backgroundColor: border.secondary }, fadeIn([20, 30])]} />
    </View>
  );
});

const styles = StyleSheet.create({
  header: { flexDirection: 'row', alignItems: 'center', justifyContent: 'center', height: 44 },
  back: { position: 'absolute', left: 0, top: 0, bottom: 0, justifyContent: 'center' },
  line: { position: 'absolute', left: 0, right: 0, bottom: 0, height: 1 },
});
