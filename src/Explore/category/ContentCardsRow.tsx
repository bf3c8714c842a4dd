import { memo } from 'react';
import { StyleSheet, View } from 'react-native';

import { useRespondToMinDimension } from '@/design/responsive';
import { ShortCard } from '@/Shorts';

import { CourseCard } from '../cards/CourseCard';
import type { ExploreContent } from '../data/content';
import type { ExploreNavigationHandlers } from '../data/onNavigateHandlers';

interface ContentCardsRowProps extends Pick<ExploreNavigationHandlers, 'onNavigateSeriesItem' | 'onNavigateToolItem'> {
  row: readonly ExploreContent[];
  columns: number;
  marginHorizontal: number;
}

/** Row of cards in a grid. FlatList's `numColumns` isn't used, because it re-renders every row when items are added. */
export const ContentCardsRow = memo(function ContentCardsRow({
  row,
  columns,
  marginHorizontal,
  onNavigateSeriesItem,
  onNavigateToolItem,
}: ContentCardsRowProps) {
  const shared = { enforceMinimumWidth: false, showDescription: true };
  const cell = useRespondToMinDimension(styles.cell, { S: styles.tabletCell });

  return (
    <View style={[styles.row, { marginHorizontal }]}>
      {row.map((item) => (
        <View key={item.id} style={[cell, { width: `${100 / columns}%` }]}>
          {item.__typename === 'Tool' ? (
            <ShortCard
              {...shared}
              {...item.downloadedMedia}
              onNavigateItem={(tool) => onNavigateToolItem(tool, 'explore-content-page')}
              tool={item}
            />
          ) : (
            <CourseCard
              {...shared}
              onNavigateItem={(series) => onNavigateSeriesItem(series, 'explore-content-page')}
              series={item}
            />
          )}
        </View>
      ))}
    </View>
  );
});

const styles = StyleSheet.create({
  row: { flexDirection: 'row' },
  cell: { paddingVertical: 8, paddingHorizontal: 8 },
  tabletCell: { paddingVertical: 12, paddingHorizontal: 12 },
});
