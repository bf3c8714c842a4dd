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

export const ContentCardContainer = ({
  contentSize = 'large',
  style,
  ...props
}: ViewProps & { contentSize?: ContentSize }) => {
  const large = useRespondToMinDimension(CONTENT_CARD_IMAGE_WIDTH, { S: CONTENT_CARD_IMAGE_WIDTH_TABLET });
  const width = contentSize === 'small' ? CONTENT_CARD_IMAGE_WIDTH_SMALL : large;

  return <View {...props} style={[{ width }, style]} />;
};

export const ContentCardSeparator = () => <View style={{ width: useRespondToMinDimension(16, { S: 26 }) }} />;

export const useCarouselPadding = () => useRespondToMinDimension(styles.phone, { S: styles.tablet });

interface ContentCarouselProps extends Partial<FlatListProps<ExploreContent>> {
  content: readonly ExploreContent[];
  assetToken?: string | null;
  onNavigateSeriesItem: (series: ExploreSeries) => void;
  onNavigateToolItem: (tool: ShortTool) => void;
  contentSize?: ContentSize;
  /** Called when a download was removed. */
  updateDownloads?: () => void;
}

/** Courses and shorts side by side. */
export const ContentCarousel = ({
  content,
  assetToken,
  onNavigateSeriesItem,
  onNavigateToolItem,
  contentSize = 'large',
  updateDownloads,
  ...props
}: ContentCarouselProps) => {
  const shared = { assetToken, enforceMinimumWidth: contentSize === 'large' };

  return (
    <FlatList
      ItemSeparatorComponent={ContentCardSeparator}
      contentContainerStyle={useCarouselPadding()}
      data={content}
      initialNumToRender={4}
      keyExtractor={({ id }) => id}
      renderItem={({ item }) => (
        <ContentCardContainer contentSize={contentSize}>
          {item.__typename === 'Tool' ? (
            <ShortCard
              {...shared}
              {...item.downloadedMedia}
              onNavigateItem={onNavigateToolItem}
              showCategory
              tool={item}
              updateDownloads={updateDownloads}
            />
          ) : (
            <CourseCard {...shared} onNavigateItem={onNavigateSeriesItem} series={item} />
          )}
        </ContentCardContainer>
      )}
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
