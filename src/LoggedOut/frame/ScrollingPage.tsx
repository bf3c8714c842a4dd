import type { PropsWithChildren } from 'react';
import { ScrollView, type ScrollViewProps, StyleSheet } from 'react-native';

import { KeyboardAvoidingView } from '@/design/inputs';

import { OfflineNotice } from './OfflineNotice';

type Props = PropsWithChildren<Pick<ScrollViewProps, 'contentContainerStyle'>>;

/**
 * Page that scrolls if the keyboard or large text leaves too little space. A press outside the controls closes the
 * keyboard.
 */
export const ScrollingPage = ({ children, contentContainerStyle = styles.page }: Props) => (
  <KeyboardAvoidingView style={styles.fill}>
    <OfflineNotice />
    <ScrollView contentContainerStyle={contentContainerStyle} keyboardShouldPersistTaps="handled">
      {children}
    </ScrollView>
  </KeyboardAvoidingView>
);

const styles = StyleSheet.create({
  fill: { flex: 1 },
  page: { flexGrow: 1 },
});
