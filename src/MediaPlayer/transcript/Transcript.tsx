import type { ReactNode } from 'react';
import { ScrollView, type ScrollViewProps, StyleSheet, View } from 'react-native';

import { formWidthStyle } from '@/design/ContentContainer';
import HTMLFragment, { type HTMLFragmentProps } from '@/design/HTMLFragment';
import { useTheme } from '@/design/theme';

import { useGridMargin } from '../usePlayerLook';

export interface TranscriptProps
  extends
    Pick<HTMLFragmentProps, 'html' | 'fontStyle' | 'tagsStyles'>,
    Pick<ScrollViewProps, 'onLayout' | 'onScroll' | 'onContentSizeChange' | 'scrollEventThrottle'> {
  /** Rendered below the transcript's text. */
  children?: ReactNode;
}

const Transcript = ({ html, fontStyle, tagsStyles, children, ...scrolling }: TranscriptProps) => {
  const paddingHorizontal = useTheme().grid.margins.mobile;
  const paddingVertical = useGridMargin();

  return (
    <ScrollView
      {...scrolling}
      contentContainerStyle={[formWidthStyle, { paddingHorizontal, paddingVertical }]}
      style={styles.screen}
    >
      <HTMLFragment fontStyle={fontStyle} html={html} tagsStyles={tagsStyles} />
      {children && <View style={styles.end}>{children}</View>}
    </ScrollView>
  );
};

export default Transcript;

const styles = StyleSheet.create({
  screen: { flex: 1 },
  end: { marginTop: 24 },
});
