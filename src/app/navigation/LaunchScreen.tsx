import { useEffect } from 'react';
import { Image, StyleSheet, View } from 'react-native';

import { delayFirstPaintReport } from '@/platform/firstPaint';

import splash from '../../../assets/splash.png';

/** Looks exactly like the splash screen, so that the user doesn’t notice when it replaces the splash screen. */
export const LaunchScreen = () => {
  useEffect(delayFirstPaintReport, []);

  return (
    <View style={styles.screen} testID="launch-screen">
      <Image fadeDuration={0} source={splash} style={styles.image} />
    </View>
  );
};

const styles = StyleSheet.create({
  screen: { flex: 1, alignItems: 'center', justifyContent: 'center', backgroundColor: '#fff9ef' },
  image: { width: 73, height: 73, marginLeft: -4 },
});
