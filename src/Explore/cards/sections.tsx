import { StyleSheet, View, type ViewProps } from 'react-native';

import { HideAccessibilityElements } from '@/design/accessibility';
import { SkeletonBlock, SkeletonLoadingCard, useShimmerProgress } from '@/design/loaders';
import { useRespondToMinDimension } from '@/design/responsive';

import { ContentCardContainer, ContentCardSeparator } from './ContentCarousel';

export const CarouselContainer = ({ style, ...props }: ViewProps) => (
  <View {...props} style={[{ marginTop: useRespondToMinDimension(20, { S: 32 }) }, style]} />
);

export const CarouselHeadingWrapper = ({
  displayInColumn = false,
  style,
  ...props
}: ViewProps & { displayInColumn?: boolean }) => (
  <View {...props} style={[styles.heading, displayInColumn ? styles.column : styles.row, style]} />
);

export const SkeletonLoadingTitle = ({ width = 100 }: { width?: number }) => (
  <HideAccessibilityElements>
    <SkeletonBlock height={24} shimmer={useShimmerProgress()} style={styles.title} width={width} />
  </HideAccessibilityElements>
);

export const SkeletonContainer = ({ style, ...props }: ViewProps) => (
  <View {...props} style={[styles.placeholders, style]} />
);

export const SkeletonCards = () => {
  const length = useRespondToMinDimension(4, { S: 6 });

  return (
    <SkeletonContainer>
      {Array.from({ length }, (_, index) => (
        <View key={index} style={styles.placeholder}>
          <ContentCardContainer>
            <SkeletonLoadingCard />
          </ContentCardContainer>
          <ContentCardSeparator />
        </View>
      ))}
    </SkeletonContainer>
  );
};

const styles = StyleSheet.create({
  heading: { gap: 8, paddingHorizontal: 20 },
  row: { flexDirection: 'row', flexWrap: 'wrap', alignItems: 'center', justifyContent: 'space-between' },
  column: { alignItems: 'flex-start' },
  title: { marginHorizontal: 16, borderRadius: 10 },
  // Hides the skeleton cards that don't fit on the screen.
  placeholders: { flexDirection: 'row', overflow: 'hidden', paddingTop: 16, paddingBottom: 20, paddingHorizontal: 16 },
  placeholder: { flexDirection: 'row' },
});
