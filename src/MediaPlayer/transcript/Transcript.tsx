import type { ReactNode } from 'react';
import { ScrollView, type ScrollViewProps, StyleSheet, View } from 'react-native';

import HTMLFragment, { type HTMLFragmentProps } from '@/design/HTMLFragment';

import { useGridMargin } from '../usePlayerLook';

export interface TranscriptProps
  extends
    Pick<HTMLFragmentProps, 'html' | 'tagsStyles'>,
    Pick<ScrollViewProps, 'onLayout' | 'onScroll' | 'onContentSizeChange' | 'scrollEventThrottle'> {
  /** Comes after the text. */
  children?: ReactNode;
}

const Transcript = ({ html, tagsStyles, children, ...scrolling }: TranscriptProps) => (
  <ScrollView {...scrolling} contentContainerStyle={{ padding: useGridMargin() }} style={styles.screen}>
    <HTMLFragment html={html} tagsStyles={tagsStyles} />
    {children && <View style={styles.end}>{children}</View>}
  </ScrollView>
);

export default Transcript;

const styles = StyleSheet.create({
  screen: { flex: 1 },
  end: { marginTop: 24 },
});
