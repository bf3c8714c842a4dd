import { useNavigation } from '@react-navigation/native';
import { useRef } from 'react';
import { StyleSheet, type Text, View } from 'react-native';

import { useAssignFocus } from '@/design/accessibility';
import { SeriesSegmentIcons } from '@/design/contentCategories';
import { Clock, TevoliMonoOutlined } from '@/design/icons';
import { BodyText, type ResponsiveTextProps } from '@/design/text';
import { useTheme } from '@/design/theme';
import { FontSizes } from '@/design/tokens';
import { useTranslation } from '@/localisation';

import type { OpenedSegment } from './useOpenedSegment';

const SegmentIcon = ({ slug }: { slug: string }) => {
  const Icon = SeriesSegmentIcons[slug] ?? TevoliMonoOutlined;
  return <Icon height={32} primaryColor={useTheme().colors.primary} secondaryColor="transparent" width={32} />;
};

const Detail = (props: ResponsiveTextProps) => (
  <BodyText
    maxFontSizeMultiplier={1.5}
    sizes={[FontSizes.fontSize14]}
    style={styles.detail}
    weight={useTheme().typography.fontWeights.medium}
    {...props}
  />
);

/** Moves the screen reader's focus to the segment's title. */
export const SegmentHeader = ({ segment, content, totalSegments }: OpenedSegment) => {
  const { t } = useTranslation('courses');
  const { colors } = useTheme();
  const { durationSeconds } = content;
  const titleRef = useRef<Text>(null);
  useAssignFocus({ navigation: useNavigation(), focusRef: titleRef, timeout: 100 });

  return (
    <View style={styles.header}>
      <SegmentIcon slug={content.icon} />
      <View style={styles.titles}>
        <BodyText
          accessibilityRole="header"
          color={colors.text.primary}
          maxFontSizeMultiplier={1.5}
          ref={titleRef}
          sizes={[FontSizes.fontSize24]}
        >
          {content.title}
        </BodyText>
        {durationSeconds !== undefined && (
          <View style={styles.duration}>
            <Clock
              height={12}
              primaryColor={colors.text.secondary}
              secondaryColor={colors.background.primary}
              width={12}
            />
            <Detail>{t('segment.duration', { duration: Math.round(durationSeconds / 60) })}</Detail>
          </View>
        )}
      </View>
      <Detail>{t('segment.position', { current: segment.segmentNumber, total: totalSegments })}</Detail>
    </View>
  );
};

const styles = StyleSheet.create({
  header: { flexDirection: 'row', alignItems: 'flex-start', gap: 12, paddingVertical: 20 },
  titles: { flex: 1 },
  duration: { flexDirection: 'row', alignItems: 'center', gap: 6, marginTop: 4 },
  detail: { textTransform: 'uppercase' },
});
