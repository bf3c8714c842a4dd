import { StyleSheet, View } from 'react-native';

import { HeadingText, type ResponsiveTextProps } from '@/design/text';
import { useTheme } from '@/design/theme';
import { FontSizes } from '@/design/tokens';
import { useTranslation } from '@/localisation';

import { CourseCard } from '../cards/CourseCard';
import type { ExploreContent, FeaturedCategory } from '../data/content';
import type { ContentSelectedSource } from '../data/contentSelected';
import type { ExploreNavigationHandlers } from '../data/onNavigateHandlers';
import { FeaturedHeroBannerCategory } from './FeaturedHeroBannerCategory';
import { FeaturedHeroBannerShort } from './FeaturedHeroBannerShort';

export const SectionTitle = ({ style, ...props }: ResponsiveTextProps) => (
  <HeadingText
    align="center"
    sizes={[FontSizes.fontSize16]}
    weight={useTheme().typography.fontWeights.medium}
    {...props}
    style={[styles.title, style]}
  />
);

type FeaturedItem = ExploreContent | (FeaturedCategory & { __typename: 'ExploreCategory' });

interface FeaturedHeroBannerSectionProps extends ExploreNavigationHandlers {
  featuredHeroContent: FeaturedItem;
  trackingSource: ContentSelectedSource;
  title?: string;
}

/** Highlights one course, tool or category. */
export const FeaturedHeroBannerSection = ({
  featuredHeroContent: item,
  title,
  onNavigateToolItem,
  onNavigateSeriesItem,
  onNavigateExploreCategory,
  ...shared
}: FeaturedHeroBannerSectionProps) => {
  const { t } = useTranslation('explore');

  return (
    <View style={styles.section}>
      <SectionTitle>{title ?? t('featured_content_hero_banner.section_header')}</SectionTitle>
      {item.__typename === 'Tool' && (
        <FeaturedHeroBannerShort {...shared} onNavigateItem={onNavigateToolItem} tool={item} />
      )}
      {item.__typename === 'Series' && (
        <CourseCard
          contentAlign="center"
          isFeatured
          onNavigateItem={(series) => onNavigateSeriesItem(series, shared.trackingSource)}
          series={item}
        />
      )}
      {item.__typename === 'ExploreCategory' && (
        <FeaturedHeroBannerCategory {...shared} category={item} onNavigateItem={onNavigateExploreCategory} />
      )}
    </View>
  );
};

const styles = StyleSheet.create({
  section: { alignItems: 'center', flexGrow: 1, paddingVertical: 10, paddingHorizontal: 16 },
  title: { marginTop: 4, marginBottom: 16 },
});
