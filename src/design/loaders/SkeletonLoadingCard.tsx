import { memo } from 'react';
import { StyleSheet, View } from 'react-native';

import { HideAccessibilityElements } from '../accessibility';
import { isWiderAndTallerThan } from '../responsive';
import {
  CONTENT_CARD_IMAGE_HEIGHT,
  CONTENT_CARD_IMAGE_HEIGHT_TABLET,
  CONTENT_CARD_IMAGE_WIDTH,
  CONTENT_CARD_IMAGE_WIDTH_TABLET,
} from './contentCardMeasures';
import { SkeletonBlock, useShimmerProgress } from './Skeleton';

interface SkeletonLoadingCardProps {
  width?: number;
  /** `vertical` shows placeholders for an image and the text below it. `horizontal` omits the text. */
  variant?: 'vertical' | 'horizontal';
}

export const SkeletonLoadingCard = memo(function SkeletonLoadingCard({
  width,
  variant = 'vertical',
}: SkeletonLoadingCardProps) {
  const shimmer = useShimmerProgress();
  const isTablet = isWiderAndTallerThan('S');
  const cardWidth = width ?? (isTablet ? CONTENT_CARD_IMAGE_WIDTH_TABLET : CONTENT_CARD_IMAGE_WIDTH);

  return (
    <HideAccessibilityElements style={styles.card}>
      <SkeletonBlock
        height={isTablet ? CONTENT_CARD_IMAGE_HEIGHT_TABLET : CONTENT_CARD_IMAGE_HEIGHT}
        shimmer={shimmer}
        width={cardWidth}
      />
      {variant === 'vertical' && (
        <View style={styles.texts}>
          <SkeletonBlock height={12} shimmer={shimmer} style={styles.bar} width={cardWidth * 0.9} />
          <SkeletonBlock height={12} shimmer={shimmer} style={styles.secondBar} width={cardWidth * 0.3} />
        </View>
      )}
    </HideAccessibilityElements>
  );
});

const styles = StyleSheet.create({
  card: { alignSelf: 'flex-start', alignItems: 'flex-start', borderRadius: 8, overflow: 'hidden' },
  texts: { marginTop: 5, padding: 8 },
  bar: { borderRadius: 10 },
  secondBar: { borderRadius: 10, marginTop: 20 },
});
