import type { PropsWithChildren } from 'react';
import { StyleSheet, View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';

import { ArrivalShield } from '../components/input/ArrivalShield';

/** Fills the screen, which has neither header nor tab bar. */
export const VoiceLayout = ({ children }: PropsWithChildren) => {
  const { top, bottom } = useSafeAreaInsets();

  return (
    <View style={[styles.screen, { paddingTop: top || 24, paddingBottom: bottom || 24 }]}>
      {children}
      <ArrivalShield />
    </View>
  );
};

const styles = StyleSheet.create({
  screen: { flex: 1, gap: 16, paddingHorizontal: 24 },
});
