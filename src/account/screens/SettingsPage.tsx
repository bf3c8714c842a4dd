import type { PropsWithChildren } from 'react';
import { ScrollView, StyleSheet, View } from 'react-native';
import { SafeAreaView } from 'react-native-safe-area-context';

import { formWidthStyle } from '@/design/ContentContainer';

export const SettingsPage = ({ children }: PropsWithChildren) => (
  <SafeAreaView edges={['bottom', 'left', 'right']} style={styles.screen}>
    <ScrollView contentContainerStyle={styles.page}>
      <View style={[formWidthStyle, styles.sections]}>{children}</View>
    </ScrollView>
  </SafeAreaView>
);

const styles = StyleSheet.create({
  screen: { flex: 1 },
  page: { paddingVertical: 24, paddingHorizontal: 17 },
  sections: { gap: 32 },
});
