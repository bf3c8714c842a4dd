import { StyleSheet, View } from 'react-native';

import { ArrowRightShort, HeaderArc } from '@/design/icons';
import { PressableScale } from '@/design/pressables';
import { useWindowSize } from '@/design/responsive';
import { BodyText } from '@/design/text';
import { useTheme } from '@/design/theme';
import { FontSizes } from '@/design/tokens';
import { useTranslation } from '@/localisation';

import type { ExploreCategory } from '../data/content';
import type { ExploreNavigationHandlers } from '../data/onNavigateHandlers';
import { SectionTitle } from '../hero/FeaturedHeroBannerSection';

interface SubCategory extends ExploreCategory {
  title: string | null;
  summary: string | null;
}

/** Curved upper edge of the section. */
const Arc = ({ width }: { width: number }) => (
  <HeaderArc height={(width * 7) / 75} primaryColor={useTheme().colors.background.secondary} width={width} />
);

const SubCategoryCard = ({ category, onPress }: { category: SubCategory; onPress: () => void }) => {
  const { colors, typography } = useTheme();
  const { title, summary } = category;

  return (
    <PressableScale
      accessibilityLabel={[title, summary].filter(Boolean).join(', ')}
      onPress={onPress}
      style={[styles.card, { backgroundColor: colors.background.card }]}
    >
      <View style={styles.texts}>
        <BodyText color={colors.text.primary} sizes={[FontSizes.fontSize16]} weight={typography.fontWeights.medium}>
          {title}
        </BodyText>
        {summary && <BodyText sizes={[FontSizes.fontSize16]}>{summary}</BodyText>}
      </View>
      <ArrowRightShort height={20} primaryColor={colors.text.link} width={20} />
    </PressableScale>
  );
};

interface SubCategorySectionProps extends Pick<ExploreNavigationHandlers, 'onNavigateExploreCategory'> {
  title: string | null;
  subCategories: readonly SubCategory[];
}

export const SubCategorySection = ({ title, subCategories, onNavigateExploreCategory }: SubCategorySectionProps) => {
  const { t } = useTranslation('explore');
  const { background } = useTheme().colors;
  const { width } = useWindowSize();

  return (
    <View style={{ backgroundColor: background.secondary }}>
      <View style={[styles.arc, { backgroundColor: background.primary }]}>
        <Arc width={width} />
      </View>
      <SectionTitle>{t('category_page.content_title', { title })}</SectionTitle>
      <View style={styles.list}>
        {subCategories.map((category) => (
          <SubCategoryCard
            category={category}
            key={category.id}
            onPress={() => onNavigateExploreCategory(category, 'explore-category-subcategory-button')}
          />
        ))}
      </View>
    </View>
  );
};

const styles = StyleSheet.create({
  arc: { alignItems: 'center', overflow: 'hidden' },
  list: { gap: 12, paddingHorizontal: 16, paddingBottom: 32 },
  card: { flexDirection: 'row', alignItems: 'center', gap: 12, padding: 16, borderRadius: 8 },
  texts: { flex: 1 },
});
