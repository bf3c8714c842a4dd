import { useTranslation } from '@/localisation';

import type { FeaturedCategory } from '../data/content';
import type { ContentSelectedSource } from '../data/contentSelected';
import { HeroBanner } from './HeroBanner';

interface FeaturedHeroBannerCategoryProps {
  category: FeaturedCategory;
  trackingSource: ContentSelectedSource;
  onNavigateItem: (category: FeaturedCategory, source: ContentSelectedSource) => void;
}

export const FeaturedHeroBannerCategory = ({
  category,
  trackingSource,
  onNavigateItem,
}: FeaturedHeroBannerCategoryProps) => {
  const { t } = useTranslation('explore');
  const { exploreCategoryTitle: title, cloudinaryThumbnail, colourTheme } = category;

  return (
    <HeroBanner
      accessibilityHint={t('featured_content_hero_banner.category.a11y_hint', { title })}
      accessibilityLabel={[t('featured_content_hero_banner.category.a11y_label'), title].join(', ')}
      colourTheme={colourTheme}
      onPress={() => onNavigateItem(category, trackingSource)}
      path={cloudinaryThumbnail?.path}
      title={title}
    />
  );
};
