import { StyleSheet, View } from 'react-native';

import { BodyText } from '../text';
import { useTheme } from '../theme';
import { FontSizes, LineHeights } from '../tokens';
import type { HTMLFragmentRenderer, HTMLFragmentRendererMap } from './types';

const Bullet = () => (
  <BodyText color={useTheme().colors.text.primary} sizes={[FontSizes.fontSize16]} style={styles.bullet}>
    •
  </BodyText>
);

const renderParagraph: HTMLFragmentRenderer = (_, children, { fontSize, textAlign }, { key, renderersProps }) => (
  <BodyText
    allowFontScaling={renderersProps.allowFontScaling ?? true}
    key={key}
    // At the paragraph's own size the lines would touch.
    lineHeight={fontSize ? LineHeights.lineHeight24 : undefined}
    sizes={[FontSizes.fontSize24]}
    style={{ textAlign }}
  >
    {children}
  </BodyText>
);

const renderLineBreak: HTMLFragmentRenderer = (_, _children, _styles, { key }) => <View key={key} style={styles.gap} />;

const renderList: HTMLFragmentRenderer = (_, children, _styles, { key }) => <View key={key}>{children}</View>;

const renderListItem: HTMLFragmentRenderer = (_, children, _styles, { key }) => (
  <BodyText key={key} sizes={[FontSizes.fontSize16]} style={styles.item}>
    <Bullet /> {children}
  </BodyText>
);

export const defaultRenderers: HTMLFragmentRendererMap = {
  p: renderParagraph,
  br: renderLineBreak,
  li: renderListItem,
  ul: renderList,
  ol: renderList,
};

const styles = StyleSheet.create({
  bullet: { paddingHorizontal: 10 },
  gap: { height: 8 },
  item: { marginBottom: 10 },
});
