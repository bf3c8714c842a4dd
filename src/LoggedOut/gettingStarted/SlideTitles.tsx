import { Animated, StyleSheet, View } from 'react-native';

import { FeatureText } from '@/design/text';
import { useTheme } from '@/design/theme';

interface Props {
  titles: readonly string[];
  shown: number;
  getOpacity: (index: number) => Animated.AnimatedInterpolation<number>;
}

/** All titles in one place, of which screen readers find the shown one. */
export const SlideTitles = ({ titles, shown, getOpacity }: Props) => {
  const { colors, typography } = useTheme();

  return (
    <View style={styles.titles}>
      {titles.map((title, index) => (
        <Animated.View
          aria-hidden={index !== shown}
          key={title}
          style={[index > 0 && styles.over, { opacity: getOpacity(index) }]}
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
  titles: { marginBottom: 24, pointerEvents: 'none' },
  over: { position: 'absolute', right: 0, bottom: 0, left: 0 },
});
