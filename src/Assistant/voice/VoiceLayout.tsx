import type { PropsWithChildren } from 'react';
import { StyleSheet, View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';

import { readableWidthStyle } from '@/design/ContentContainer';

/** Full-height column for the screens of a voice call, which have no header and no tab bar. */
export const VoiceLayout = ({ children }: PropsWithChildren) => {
  const { top, bottom } = useSafeAreaInsets();

  return <View style={[styles.screen, { paddingTop: top || 24, paddingBottom: bottom || 24 }]}>{children}</View>;
};

const styles = StyleSheet.create({
  screen: { ...readableWidthStyle, flex: 1, gap: 16, paddingHorizontal: 24 },
});
