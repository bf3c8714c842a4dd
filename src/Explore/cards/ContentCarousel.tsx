import { memo, useDeferredValue } from 'react';
import { FlatList, type FlatListProps, StyleSheet, View, type ViewProps } from 'react-native';

import {
  CONTENT_CARD_IMAGE_WIDTH,
  CONTENT_CARD_IMAGE_WIDTH_SMALL,
  CONTENT_CARD_IMAGE_WIDTH_TABLET,
} from '@/design/loaders';
import { useRespondToMinDimension } from '@/design/responsive';
import { ShortCard, type ShortTool } from '@/Shorts';

import type { ExploreContent, ExploreSeries } from '../data/content';
import { CourseCard } from './CourseCard';

type ContentSize = 'large' | 'small';

const useCardWidth = (contentSize: ContentSize) => {
  const large = useRespondToMinDimension(CONTENT_CARD_IMAGE_WIDTH, { S: CONTENT_CARD_IMAGE_WIDTH_TABLET });
  return contentSize === 'small' ? CONTENT_CARD_IMAGE_WIDTH_SMALL : large;
};

export const ContentCardContainer = ({
  contentSize = 'large',
  style,
  ...props
}: ViewProps & { contentSize?: ContentSize }) => (
  <View {...props} style={[{ width: useCardWidth(contentSize) }, style]} />
);

const useGap = () => useRespondToMinDimension(16, { S: 26 });

export const ContentCardSeparator = () => <View style={{ width: useGap() }} />;

export const useCarouselPadding = () => useRespondToMinDimension(styles.phone, { S: styles.tablet });

interface CardProps {
  onNavigateSeriesItem: (series: ExploreSeries) => void;
  onNavigateToolItem: (tool: ShortTool) => void;
  contentSize?: ContentSize;
  /** Called when a download was removed. */
  updateDownloads?: () => void;
}

const FIRST_CARDS = 4;

/** React draws those further on between the frames, or they would hold up the scrolling. */
const ContentCard = memo(function ContentCard({
  item,
  index,
  onNavigateSeriesItem,
  onNavigateToolItem,
  contentSize = 'large',
  updateDownloads,
}: CardProps & { item: ExploreContent; index: number }) {
  const isDrawn = useDeferredValue(true, index < FIRST_CARDS);
  const enforceMinimumWidth = contentSize === 'large';

  return (
    <ContentCardContainer contentSize={contentSize}>
      {isDrawn && item.__typename === 'Tool' && (
        <ShortCard
          {...item.downloadedMedia}
          enforceMinimumWidth={enforceMinimumWidth}
          onNavigateItem={onNavigateToolItem}
          showCategory
          tool={item}
          updateDownloads={updateDownloads}
        />
      )}
      {isDrawn && item.__typename === 'Series' && (
        <CourseCard enforceMinimumWidth={enforceMinimumWidth} onNavigateItem={onNavigateSeriesItem} series={item} />
      )}
    </ContentCardContainer>
  );
});

interface ContentCarouselProps extends CardProps, Partial<FlatListProps<ExploreContent>> {
  content: readonly ExploreContent[];
}

/** Courses and shorts side by side. */
export const ContentCarousel = ({
  content,
  onNavigateSeriesItem,
  onNavigateToolItem,
  contentSize,
  updateDownloads,
  ...props
}: ContentCarouselProps) => {
  const card = { onNavigateSeriesItem, onNavigateToolItem, contentSize, updateDownloads };
  const length = useCardWidth(contentSize ?? 'large') + useGap();

  return (
    <FlatList
      ItemSeparatorComponent={ContentCardSeparator}
      contentContainerStyle={useCarouselPadding()}
      data={content}
      // Or a swipe would end with the cards that are drawn already.
      getItemLayout={(_, index) => ({ length, offset: length * index, index })}
      initialNumToRender={FIRST_CARDS}
      renderItem={({ item, index }) => <ContentCard {...card} index={index} item={item} />}
      showsHorizontalScrollIndicator={false}
      windowSize={3}
      {...props}
    />
  );
};

const styles = StyleSheet.create({
  phone: { paddingTop: 16, paddingBottom: 20, paddingHorizontal: 16 },
  tablet: { paddingTop: 24, paddingBottom: 32, paddingHorizontal: 20 },
});
