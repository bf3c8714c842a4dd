import { Animated, StyleSheet, View } from 'react-native';

import { FeatureText } from '@/design/text';
import { useTheme } from '@/design/theme';

interface Props {
  titles: readonly string[];
  shown: number;
  getOpacity: (index: number) => Animated.AnimatedInterpolation<number>;
}

/** All titles in one place, as high as the longest, of which screen readers find the shown one. */
export const SlideTitles = ({ titles, shown, getOpacity }: Props) => {
  const { colors, typography } = useTheme();

  return (
    <View style={styles.titles}>
      {titles.map((title, index) => (
        <Animated.View
          aria-hidden={index !== shown}
          key={title}
          style={[styles.title, index > 0 && styles.over, { opacity: getOpacity(index) }]}
        >
          <FeatureText
            accessibilityRole="header"
            align="center"
            color={colors.staticPalette.white}
            // The buttons below have to stay on the screen.
            maxFontSizeMultiplier={1.3}
            sizes={[32, 32, 64]}
            weight={typography.fontWeights.medium}
          >
            {title}
          </FeatureText>
        </Animated.View>
      ))}
    </View>
  );
};

const styles = StyleSheet.create({
  titles: { flexDirection: 'row', alignItems: 'flex-end', marginBottom: 24, pointerEvents: 'none' },
  title: { flexShrink: 0, width: '100%' },
  over: { marginLeft: '-100%' },
});
