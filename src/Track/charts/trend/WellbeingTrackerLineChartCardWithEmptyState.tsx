import { StyleSheet, View } from 'react-native';

import { useNow } from '@/Common/useNow';
import { Card } from '@/design/Card';
import { useTranslation, lowercaseHeadingForSentence } from '@/localisation';

import type { ScoreBand } from '../band/findScoreBand';
import type { DatedScore } from './getChartDataPointWithLabel';
import { ChartDescription } from './ChartDescription';
import { ScoreChartEmptyState } from './ScoreChartEmptyState';
import { getTrendPeriod } from './trendWindow';
import { WellbeingTrackerLineChart } from './WellbeingTrackerLineChart';

interface Props {
  /** Newest first. */
  data?: readonly DatedScore[];
  bands: readonly ScoreBand[];
  category: string;
}

export const WellbeingTrackerLineChartCardWithEmptyState = ({ data = [], bands, category }: Props) => {
  const { t } = useTranslation('track');
  const { startDate, endDate } = getTrendPeriod(useNow());
  const count = data.filter(({ date }) => date >= startDate && date <= endDate).length;

  if (count < 2) return <ScoreChartEmptyState category={category} latestScoreDate={data[0]?.date} />;

  return (
    <Card bordered style={styles.card}>
      <View testID="wellbeing-score-graph">
        <WellbeingTrackerLineChart
          data={data.slice(0, count + 1)}
          endDate={endDate}
          startDate={startDate}
          yAxisBottom={bands[0]?.lower ?? 40}
          yAxisTop={bands.at(-1)?.upper ?? 160}
        />
      </View>
      <ChartDescription
        description={t('wellbeing.scores.chart.category_chart_description', {
          category: lowercaseHeadingForSentence(category),
        })}
      />
    </Card>
  );
};

const styles = StyleSheet.create({
  card: { gap: 16, paddingTop: 24, paddingBottom: 25 },
});
