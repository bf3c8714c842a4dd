import type { ReactNode } from 'react';
import { ScrollView, StyleSheet, View } from 'react-native';

import { BodyText } from '@/design/text';
import { useTheme } from '@/design/theme';
import { FontSizes } from '@/design/tokens';

import type { FilterOption } from './filtersState';

const SLOT_WIDTH = 97;

const Tag = ({ label }: { label: string }) => (
  <View style={[styles.tag, { borderColor: useTheme().colors.border.secondary }]}>
    <BodyText numberOfLines={1} sizes={[FontSizes.fontSize12]}>
      {label}
    </BodyText>
  </View>
);

interface Props {
  options: readonly FilterOption[];
  /** Rendered before the tags. */
  children?: ReactNode;
}

export const FilterTags = ({ options, children }: Props) => (
  <ScrollView
    contentContainerStyle={styles.row}
    decelerationRate="fast"
    horizontal
    showsHorizontalScrollIndicator={false}
    snapToInterval={SLOT_WIDTH}
  >
    {children && <View style={styles.first}>{children}</View>}
    {options.map(({ value, label }) => (
      <View key={value} style={styles.slot}>
        <Tag label={label} />
      </View>
    ))}
  </ScrollView>
);

const styles = StyleSheet.create({
  row: { alignItems: 'center' },
  first: { minWidth: SLOT_WIDTH },
  slot: { width: SLOT_WIDTH },
  tag: {
    width: '85%',
    borderWidth: 1,
    borderRadius: 20,
    paddingVertical: 4,
    paddingHorizontal: 8,
    backgroundColor: 'rgba(13, 3, 0, 0.1)',
  },
});
