import { useHeaderHeight } from '@react-navigation/elements';
import type { ReactNode } from 'react';
import { ScrollView, StyleSheet, View } from 'react-native';
import { SafeAreaView } from 'react-native-safe-area-context';
import { Circle, Path, Svg } from 'react-native-svg';

import { FocusAwareStatusBar } from '@/app/navigation/FocusAwareStatusBar';
import { formWidthStyle, MOBILE_PADDING } from '@/design/ContentContainer';
import { defaultDarkTheme, ThemeProvider, useTheme } from '@/design/theme';
import { ThemeType } from '@/design/tokens';

/**
 * Colours of the illustration. The header's text is on top of the sky, so the sky is light in the light theme and dark
 * in the dark theme.
 */
const skies = {
  [ThemeType.LIGHT_THEME]: { sky: '#dcefe6', glow: '#fff4e3', hill: '#7fb5a5' },
  [ThemeType.DARK_THEME]: { sky: '#152b2e', glow: '#2b5f61', hill: '#1b5157' },
};

/** Colour of the picture's foreground and of the area below the picture. White text is readable on this colour. */
const GROUND = '#0c3b40';

interface Props {
  /** SVG elements for a canvas of 390 × 330. The foreground covers everything below about y = 300. */
  picture: ReactNode;
  children: ReactNode;
}

/**
 * Page with a picture of hills and, below it, an area for text and buttons. The area has the colour of the picture's
 * foreground, so that both look like one full-screen picture.
 */
export const InvitationPage = ({ picture, children }: Props) => {
  const { sky, glow, hill } = skies[useTheme().id];

  return (
    <View style={[styles.screen, { backgroundColor: sky, paddingTop: useHeaderHeight() }]}>
      <FocusAwareStatusBar backgroundColor="transparent" translucent />
      <ScrollView contentContainerStyle={styles.page}>
        <View aria-hidden style={styles.picture}>
          <Svg
            fill="none"
            height="100%"
            preserveAspectRatio="xMidYMax meet"
            style={StyleSheet.absoluteFill}
            viewBox="0 0 390 330"
            width="100%"
          >
            <Circle cx={195} cy={200} fill={glow} fillOpacity={0.5} r={190} />
            <Circle cx={195} cy={200} fill={glow} fillOpacity={0.6} r={130} />
            <Path d="M-5000 262H0C60 262 90 214 170 214S300 248 390 248H5000V330H-5000Z" fill={hill} />
            {picture}
            <Path d="M-5000 304H0C60 304 80 278 150 278S280 314 390 314H5000V331H-5000Z" fill={GROUND} />
          </Svg>
        </View>
        <SafeAreaView edges={['bottom', 'left', 'right']} style={styles.ground}>
          <ThemeProvider theme={defaultDarkTheme}>
            <View style={[formWidthStyle, styles.words]}>{children}</View>
          </ThemeProvider>
        </SafeAreaView>
      </ScrollView>
    </View>
  );
};

const styles = StyleSheet.create({
  screen: { flex: 1 },
  page: { flexGrow: 1 },
  picture: { flex: 1, minHeight: 110 },
  ground: { backgroundColor: GROUND },
  words: { gap: 12, paddingTop: 8, paddingBottom: 32, paddingHorizontal: MOBILE_PADDING },
});
