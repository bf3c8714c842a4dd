import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';

interface Props<Item> {
  items: readonly Item[];
  columns: number;
  renderCard: (item: Item) => ReactNode;
}

export const CardRow = <Item extends { id: string }>({ items, columns, renderCard }: Props<Item>) => (
  <View style={styles.row}>
    {items.map((item) => (
      <View key={item.id} style={[styles.cell, { width: `${100 / columns}%` }]}>
        {renderCard(item)}
      </View>
    ))}
  </View>
);

const styles = StyleSheet.create({
  row: { flexDirection: 'row' },
  cell: { padding: 8 },
});
