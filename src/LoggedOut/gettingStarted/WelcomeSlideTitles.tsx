import { Animated, StyleSheet, View } from 'react-native';

import { FeatureText } from '@/design/text';
import { useTheme } from '@/design/theme';

interface Props {
  titles: readonly string[];
  currentIndex: number;
  getOpacity: (index: number) => Animated.AnimatedInterpolation<number>;
}

/**
 * Renders all titles in the same place, so that the height is the same for each slide. Screen readers only find the
 * title of the current slide.
 */
export const WelcomeSlideTitles = ({ titles, currentIndex, getOpacity }: Props) => {
  const { colors, typography } = useTheme();

  return (
    <View style={styles.titles}>
      {titles.map((title, index) => (
        <Animated.View
          aria-hidden={index !== currentIndex}
          key={title}
          style={[styles.title, index > 0 && styles.over, { opacity: getOpacity(index) }]}
        >
          <FeatureText
            accessibilityRole="header"
            align="center"
            color={colors.staticPalette.white}
            // Larger titles would push the buttons off the screen.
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
