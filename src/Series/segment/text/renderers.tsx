import type { PropsWithChildren } from 'react';
import { StyleSheet, View } from 'react-native';

import type { HTMLFragmentRenderer, HTMLFragmentRendererMap, ListPlace } from '@/design/HTMLFragment';
import { BodyText, type ResponsiveTextProps } from '@/design/text';
import { useTheme } from '@/design/theme';
import { FontSizes, FontWeights, LineHeights } from '@/design/tokens';

const sizes = [FontSizes.fontSize16];

const asText =
  (props: ResponsiveTextProps): HTMLFragmentRenderer =>
  (_, children, { fontStyle }, { key }) => (
    <BodyText italic={fontStyle === 'italic'} key={key} sizes={sizes} {...props}>
      {children}
    </BodyText>
  );

const Quote = ({ children }: PropsWithChildren) => (
  <View style={[styles.quote, { borderColor: useTheme().colors.border.secondary }]}>
    <BodyText italic sizes={sizes}>
      {children}
    </BodyText>
  </View>
);

const getMark = ({ number, isOrdered, isInBullets }: ListPlace) => {
  if (isOrdered) return `${number}. `;
  return isInBullets ? '◦' : '•';
};

const ListItem = ({ place, children }: PropsWithChildren<{ place?: ListPlace }>) => {
  const { primary, secondary } = useTheme().colors.text;

  return (
    <View style={styles.item}>
      {place && (
        <BodyText color={place.isOrdered ? secondary : primary} sizes={sizes} style={styles.mark}>
          {getMark(place)}
        </BodyText>
      )}
      <BodyText sizes={sizes} style={styles.itemText}>
        {children}
      </BodyText>
    </View>
  );
};

const common: HTMLFragmentRendererMap = {
  h1: asText({
    accessibilityRole: 'header',
    lineHeight: LineHeights.lineHeight24,
    sizes: [FontSizes.fontSize20],
    style: { marginBottom: 8 },
  }),
  h2: asText({
    accessibilityRole: 'header',
    lineHeight: LineHeights.lineHeight24,
    sizes: [FontSizes.fontSize18],
    style: { marginBottom: 8 },
  }),
  h3: asText({ accessibilityRole: 'header', style: { marginBottom: 8 } }),
  blockquote: (_, children, _styles, { key }) => <Quote key={key}>{children}</Quote>,
  li: (_, children, _styles, { key, listPlace }) => (
    <ListItem key={key} place={listPlace}>
      {children}
    </ListItem>
  ),
};

export const introRenderers = {
  ...common,
  p: asText({ style: { marginBottom: 14 }, weight: FontWeights.fontWeight500 }),
};

export const bodyRenderers = { ...common, p: asText({ style: { marginBottom: 8 } }) };

const styles = StyleSheet.create({
  quote: { marginBottom: 8, marginLeft: 24, borderLeftWidth: 4, paddingLeft: 12 },
  item: { flexDirection: 'row', marginBottom: 8 },
  mark: { marginHorizontal: 10 },
  itemText: { flex: 1 },
});
