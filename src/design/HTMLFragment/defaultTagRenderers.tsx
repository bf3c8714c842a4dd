import type { PropsWithChildren } from 'react';
import { StyleSheet, View } from 'react-native';

import { BodyText } from '../text';
import { useTheme } from '../theme';
import { FontSizes, FontWeights, LineHeights } from '../tokens';
import { ListItem } from './ListItem';
import type { HTMLFragmentRenderer } from './types';

const renderParagraph: HTMLFragmentRenderer = (
  _,
  children,
  { fontSize, textAlign, writingDirection },
  { key, renderersProps, isNested },
) => (
  <BodyText
    allowFontScaling={renderersProps.allowFontScaling ?? true}
    key={key}
    // Without `fontSize`, the text has 24 points. Its lines would touch with a line height of 24.
    lineHeight={fontSize ? LineHeights.lineHeight24 : undefined}
    sizes={[isNested ? FontSizes.fontSize16 : FontSizes.fontSize24]}
    style={{ textAlign, writingDirection }}
  >
    {children}
  </BodyText>
);

const renderHeading: HTMLFragmentRenderer = (
  _,
  children,
  { fontSize, lineHeight, textAlign, writingDirection },
  { key },
) => (
  <BodyText
    accessibilityRole="header"
    key={key}
    lineHeight={lineHeight}
    sizes={[fontSize]}
    style={[styles.heading, { textAlign, writingDirection }]}
    weight={FontWeights.fontWeight700}
  >
    {children}
  </BodyText>
);

const renderLineBreak: HTMLFragmentRenderer = (_, _children, _styles, { key }) => <View key={key} style={styles.gap} />;

const renderBlock: HTMLFragmentRenderer = (_, children, _styles, { key }) => <View key={key}>{children}</View>;

const Quote = ({ children }: PropsWithChildren) => (
  <View style={[styles.quote, { borderColor: useTheme().colors.border.secondary }]}>{children}</View>
);

export const defaultTagRenderers = {
  p: renderParagraph,
  br: renderLineBreak,
  li: (_, children, _styles, { key, listPlace }) => (
    <ListItem distance={10} key={key} positionInList={listPlace} sizes={[FontSizes.fontSize16]}>
      {children}
    </ListItem>
  ),
  ul: renderBlock,
  ol: renderBlock,
  blockquote: (_, children, _styles, { key }) => <Quote key={key}>{children}</Quote>,
  body: renderBlock,
  div: renderBlock,
  h1: renderHeading,
  h2: renderHeading,
  h3: renderHeading,
  h4: renderHeading,
  h5: renderHeading,
  h6: renderHeading,
} satisfies Record<string, HTMLFragmentRenderer>;

const styles = StyleSheet.create({
  gap: { height: 8 },
  heading: { marginTop: 8, marginBottom: 8 },
  quote: { gap: 8, marginBottom: 8, marginStart: 24, borderStartWidth: 4, paddingStart: 12 },
});
