import type { PropsWithChildren } from 'react';
import { ScrollView, StyleSheet } from 'react-native';

import { KeyboardAvoidingView } from '@/design/inputs';

/** Lets a `LoginWrapper` with fields scroll when the keyboard or large text leaves it too little room. */
export const ScrollingPage = ({ children }: PropsWithChildren) => (
  <KeyboardAvoidingView style={styles.fill}>
    <ScrollView contentContainerStyle={styles.page} keyboardShouldPersistTaps="handled">
      {children}
    </ScrollView>
  </KeyboardAvoidingView>
);

const styles = StyleSheet.create({
  fill: { flex: 1 },
  page: { flexGrow: 1, paddingVertical: 24 },
});
