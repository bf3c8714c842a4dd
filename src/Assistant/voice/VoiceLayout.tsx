import type { PropsWithChildren } from 'react';
import { StyleSheet, View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';

import { readingStyle } from '@/design/ContentContainer';

/** A column as high as the screen, which has neither header nor tab bar. */
export const VoiceLayout = ({ children }: PropsWithChildren) => {
  const { top, bottom } = useSafeAreaInsets();

  return <View style={[styles.screen, { paddingTop: top || 24, paddingBottom: bottom || 24 }]}>{children}</View>;
};

const styles = StyleSheet.create({
  screen: { ...readingStyle, flex: 1, gap: 16, paddingHorizontal: 24 },
});
