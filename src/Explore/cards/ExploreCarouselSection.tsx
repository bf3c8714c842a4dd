import { StyleSheet } from 'react-native';

import { DataStates, useDataStates } from '@/Common/DataStates';
import { SectionError } from '@/design/loaders';
import { useRespondToMinDimension } from '@/design/responsive';
import { HeadingText } from '@/design/text';
import { useTheme } from '@/design/theme';
import { FontSizes } from '@/design/tokens';

import type { ExploreContent } from '../data/content';
import type { ContentSelectedSource } from '../data/contentSelected';
import type { ExploreNavigationHandlers } from '../data/onNavigateHandlers';
import { ContentCarousel } from './ContentCarousel';
import { CarouselContainer, SkeletonCards, SkeletonLoadingTitle } from './sections';

const SectionHeadingTitle = ({ title }: { title: string }) => (
  <HeadingText
    sizes={[FontSizes.fontSize16, FontSizes.fontSize16, FontSizes.fontSize20]}
    style={useRespondToMinDimension(styles.title, { S: styles.tabletTitle })}
    weight={useTheme().typography.fontWeights.medium}
  >
    {title}
  </HeadingText>
);

interface CarouselSectionProps extends Pick<ExploreNavigationHandlers, 'onNavigateSeriesItem' | 'onNavigateToolItem'> {
  title: string;
  titlePlaceholderWidth?: number;
  content: readonly ExploreContent[];
  queryResult: Parameters<typeof useDataStates>[0];
  source: ContentSelectedSource;
  testID?: string;
}

/** Carousel with a title. Renders nothing if the server has no content for it. */
export const ExploreCarouselSection = ({
  title,
  titlePlaceholderWidth,
  content,
  queryResult,
  source,
  testID,
  onNavigateSeriesItem,
  onNavigateToolItem,
}: CarouselSectionProps) => {
  const states = useDataStates(queryResult);
  const error = (
    <CarouselContainer>
      <SectionHeadingTitle title={title} />
      <SectionError onRetry={states.onRetry} />
    </CarouselContainer>
  );

  return (
    <DataStates
      {...states}
      error={error}
      offline={error}
      placeholder={
        <CarouselContainer>
          <SkeletonLoadingTitle width={titlePlaceholderWidth} />
          <SkeletonCards />
        </CarouselContainer>
      }
    >
      {content.length > 0 && (
        <CarouselContainer testID={testID}>
          <SectionHeadingTitle title={title} />
          <ContentCarousel
            content={content}
            horizontal
            onNavigateSeriesItem={(series) => onNavigateSeriesItem(series, source)}
            onNavigateToolItem={(tool) => onNavigateToolItem(tool, source)}
          />
        </CarouselContainer>
      )}
    </DataStates>
  );
};

const styles = StyleSheet.create({
  title: { marginHorizontal: 16 },
  tabletTitle: { marginHorizontal: 20 },
});
