import type { ComponentProps, ReactNode } from 'react';

import { DataStates, useDataStates } from '@/Common/DataStates';
import { SectionError } from '@/design/loaders';
import { CarouselHeadingWrapper, ContentCarousel, type ExploreContent } from '@/Explore';

import { useHeadingHeight, useRowHeight } from '../pieces/carouselMeasures';
import { CarouselOuterContainer } from '../pieces/CarouselOuterContainer';
import { CarouselPlaceholder } from '../pieces/CarouselPlaceholder';
import { SectionHeadingTitle } from '../pieces/SectionHeadingTitle';

const doNothing = () => undefined;

type Carousel = ComponentProps<typeof ContentCarousel>;

interface Answer extends Omit<Parameters<typeof useDataStates>[0], 'data'> {
  content: Carousel['content'];
}

/**
 * The first load lasts until the service has answered, whatever is known. Later ones happen behind what is shown, and
 * only an empty section says that one failed.
 */
const showFirstAnswer = ({ loading, error, content }: Answer) => {
  if (loading) return 'placeholder';
  return error && content.length === 0 ? 'error' : 'content';
};

interface CarouselSectionProps extends Pick<Carousel, 'content' | 'contentSize' | 'keyExtractor'> {
  /** Of the section's own query. */
  answer: Omit<Answer, 'content'>;
  /** The service has said before that there is nothing, so most likely no place has to be kept. */
  isKnownEmpty?: boolean;
  title: string;
  /** Stands beside the title. */
  children?: ReactNode;
  displayInColumn?: boolean;
  onNavigateSeriesItem?: Carousel['onNavigateSeriesItem'];
  onNavigateToolItem?: Carousel['onNavigateToolItem'];
  testID: string;
  errorTestID?: string;
}

/** For lists in which an item may stand twice. */
export const getKeyByPlace = ({ id }: ExploreContent, index: number) => `${id} ${index}`;

/** A part of Home that fails and is tried again by itself. Without content it isn't there at all. */
export const CarouselSection = ({
  answer,
  content,
  keyExtractor,
  isKnownEmpty = false,
  title,
  children,
  displayInColumn,
  contentSize = 'large',
  testID,
  errorTestID,
  onNavigateSeriesItem = doNothing,
  onNavigateToolItem = doNothing,
}: CarouselSectionProps) => {
  const states = useDataStates({ ...answer, content }, showFirstAnswer);
  const rowHeight = useRowHeight(contentSize);
  const headingHeight = useHeadingHeight(displayInColumn);
  const showHeading = (link?: ReactNode) => (
    <CarouselHeadingWrapper displayInColumn={displayInColumn} style={{ minHeight: headingHeight }}>
      <SectionHeadingTitle>{title}</SectionHeadingTitle>
      {link}
    </CarouselHeadingWrapper>
  );

  return (
    <DataStates
      {...states}
      error={
        <CarouselOuterContainer style={{ minHeight: headingHeight + rowHeight }} testID={errorTestID}>
          {showHeading()}
          <SectionError onRetry={states.onRetry} />
        </CarouselOuterContainer>
      }
      placeholder={!isKnownEmpty && <CarouselPlaceholder cardSize={contentSize} displayInColumn={displayInColumn} />}
    >
      {content.length > 0 && (
        <CarouselOuterContainer testID={testID}>
          {showHeading(children)}
          <ContentCarousel
            content={content}
            contentSize={contentSize}
            horizontal
            keyExtractor={keyExtractor}
            onNavigateSeriesItem={onNavigateSeriesItem}
            onNavigateToolItem={onNavigateToolItem}
            style={{ minHeight: rowHeight }}
          />
        </CarouselOuterContainer>
      )}
    </DataStates>
  );
};
