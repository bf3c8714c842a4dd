import { StyleSheet, View } from 'react-native';

import { DynamicIcon } from '@/design/icons/DynamicIcon';
import { BodyText } from '@/design/text';
import { useTheme } from '@/design/theme';
import { FontSizes } from '@/design/tokens';
import { useTranslation } from '@/localisation';
import { getToolMediaTypeIcon, PlayShortButton, type ToolSummary } from '@/Shorts';

import type { ContentSelectedSource } from '../data/contentSelected';
import { HeroBanner } from './HeroBanner';

interface FeaturedHeroBannerShortProps {
  tool: ToolSummary;
  trackingSource: ContentSelectedSource;
  onNavigateItem: (tool: ToolSummary, source: ContentSelectedSource) => void;
}

export const FeaturedHeroBannerShort = ({ tool, trackingSource, onNavigateItem }: FeaturedHeroBannerShortProps) => {
  const { t } = useTranslation(['explore', 'shorts']);
  const { text } = useTheme().colors;
  const { title, estimatedMins, mediaType, cloudinaryThumbnail, exploreCategory } = tool;
  const MediaTypeIcon = getToolMediaTypeIcon(mediaType?.value);
  const duration = typeof estimatedMins === 'number' && t('shorts:short_card.duration', { duration: estimatedMins });
  const open = () => onNavigateItem(tool, trackingSource);

  return (
    <HeroBanner
      accessibilityHint={t('featured_content_hero_banner.short.a11y_hint', { title })}
      accessibilityLabel={[t('featured_content_hero_banner.short.a11y_label'), title, duration]
        .filter(Boolean)
        .join(', ')}
      colourTheme={exploreCategory?.colourTheme}
      onPress={open}
      path={cloudinaryThumbnail?.path}
      playButton={<PlayShortButton accessibilityHint={title ?? ''} onPress={open} />}
      title={title}
    >
      <View style={styles.details}>
        {MediaTypeIcon && <DynamicIcon Icon={MediaTypeIcon} height={14} primaryColor={text.secondary} width={14} />}
        {duration && <BodyText sizes={[FontSizes.fontSize12]}>{duration}</BodyText>}
      </View>
    </HeroBanner>
  );
};

const styles = StyleSheet.create({
  details: { flexDirection: 'row', alignItems: 'center', gap: 4 },
});
