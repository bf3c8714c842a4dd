import { memo } from 'react';
import { StyleSheet, View } from 'react-native';

import { Card } from '@/design/Card';
import { Calendar } from '@/design/icons';
import { BodyText, HeadingText } from '@/design/text';
import { useTheme } from '@/design/theme';
import { FontSizes } from '@/design/tokens';
import { useTranslation } from '@/localisation';

import type { SeriesDayEntry } from '../data/dayRules';
import { ProgressIndicator } from './ProgressIndicator';
import { SeriesDayCardButton } from './SeriesDayCardButton';
import { SeriesDayCardHighlights } from './SeriesDayCardHighlights';

interface SeriesDayCardProps {
  day: SeriesDayEntry;
  onPress: (day: SeriesDayEntry, source: string) => void;
}

export const SeriesDayCard = memo(function SeriesDayCard({ day, onPress }: SeriesDayCardProps) {
  const { t } = useTranslation('courses');
  const { colors, typography } = useTheme();

  return (
    <Card style={styles.card}>
      <View style={styles.header}>
        <Calendar height={35} primaryColor={day.locked ? colors.text.disabled : colors.primary} width={35} />
        <View style={styles.titles}>
          <BodyText color={colors.text.primary} sizes={[FontSizes.fontSize14]}>
            {t('course_day.session_number', { session_number: day.day })}
          </BodyText>
          <HeadingText sizes={[FontSizes.fontSize18]} weight={typography.fontWeights.medium}>
            {day.title}
          </HeadingText>
        </View>
      </View>
      <SeriesDayCardButton {...day} onPress={(source) => onPress(day, source)} />
      <View style={[styles.panel, { backgroundColor: colors.background.secondary }]}>
        <SeriesDayCardHighlights highlights={day.highlights} />
        <ProgressIndicator completedItems={day.segmentsComplete} totalItems={day.segmentsTotal} />
      </View>
    </Card>
  );
});

const styles = StyleSheet.create({
  card: { flexGrow: 1, marginHorizontal: 6, padding: 0, overflow: 'hidden' },
  header: { flexDirection: 'row', gap: 12, padding: 16 },
  titles: { flex: 1 },
  panel: { flexGrow: 1, justifyContent: 'space-between', gap: 20, padding: 16 },
});
