import { StyleSheet, View } from 'react-native';

import { openUrl } from '@/app/navigation/openUrl';
import { track } from '@/app/tracking';
import { PressableScale } from '@/design/pressables';
import { BodyText } from '@/design/text';
import { useTheme } from '@/design/theme';
import { FontSizes } from '@/design/tokens';
import { DynamicIcon } from '@/design/icons/DynamicIcon';
import { getCategoryIcon } from '@/Explore';

import type { CategoryCardData } from '../../__generated__/client/models';
import { safeEncodedParse } from '../../utils/safeEncodedParse';
import { extractSlugNameFromPath } from './extractSlugNameFromPath';
import type { MarkdownComponentProps } from './ReactComponentRegistry';

const open = (slug: string) => {
  track('content-selected', {
    source: 'assistant-category-card-pill',
    contentSlug: slug,
    contentCategoryPath: slug,
  });
  void openUrl(`/explore/${slug}`);
};

/** Link to a content category in the AI coach's reply. */
export const CategoryCard = ({ componentProps }: MarkdownComponentProps) => {
  const { colors, typography } = useTheme();
  const card = safeEncodedParse(componentProps.data) as CategoryCardData | null;
  const slug = extractSlugNameFromPath(card?.slug);
  if (!card || !slug) return null;

  return (
    <View style={styles.card}>
      <PressableScale
        accessibilityLabel={card.title}
        accessibilityRole="link"
        onPress={() => open(slug)}
        style={[styles.pill, { backgroundColor: colors.background.card }]}
      >
        <DynamicIcon
          Icon={getCategoryIcon(slug)}
          height={18}
          primaryColor={colors.text.primary}
          secondaryColor={colors.text.link}
          width={18}
        />
        <BodyText
          color={colors.text.primary}
          sizes={[FontSizes.fontSize16]}
          style={styles.title}
          weight={typography.fontWeights.semiBold}
        >
          {card.title}
        </BodyText>
      </PressableScale>
    </View>
  );
};

const styles = StyleSheet.create({
  card: { alignSelf: 'flex-start', minWidth: '50%', maxWidth: '100%' },
  pill: {
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'center',
    gap: 8,
    padding: 12,
    borderRadius: 8,
  },
  title: { flexShrink: 1 },
});
