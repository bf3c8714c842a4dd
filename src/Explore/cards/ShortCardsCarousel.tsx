import { FlatList, type FlatListProps } from 'react-native';

import { ShortCard, type ToolSummary } from '@/Shorts';

import { ContentCardContainer, ContentCardSeparator, useCarouselPadding } from './ContentCarousel';

interface ShortCardsCarouselProps extends Partial<FlatListProps<ToolSummary>> {
  tools: readonly ToolSummary[];
  onNavigateItem: (tool: ToolSummary) => void;
  showCategories?: boolean;
  showDescriptions?: boolean;
}

export const ShortCardsCarousel = ({
  tools,
  onNavigateItem,
  showCategories,
  showDescriptions,
  ...props
}: ShortCardsCarouselProps) => (
  <FlatList
    ItemSeparatorComponent={ContentCardSeparator}
    contentContainerStyle={useCarouselPadding()}
    data={tools}
    horizontal
    keyExtractor={({ id }) => id}
    renderItem={({ item }) => (
      <ContentCardContainer>
        <ShortCard
          {...item.downloadedMedia}
          onNavigateItem={onNavigateItem}
          showCategory={showCategories}
          showDescription={showDescriptions}
          tool={item}
        />
      </ContentCardContainer>
    )}
    showsHorizontalScrollIndicator={false}
    showsVerticalScrollIndicator={false}
    {...props}
  />
);
