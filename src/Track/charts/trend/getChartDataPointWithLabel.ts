import { format } from 'date-fns/format';

import { i18n } from '@/localisation';

export interface DatedScore {
  date: Date;
  value: number;
}

const round = (value: number) => Math.round(value * 10) / 10;

/** Adds the text of the tooltip to a score. `scores` is sorted from the newest to the oldest. */
export const getChartDataPointWithLabel = (
  { date, value }: DatedScore,
  index: number,
  scores: readonly DatedScore[],
) => {
  const score = round(value);
  const previous = scores[index + 1];
  const difference = previous ? round(score - round(previous.value)) : 0;
  const lines = [i18n.t('track:wellbeing.scores.chart.data_point.label', { date: format(date, 'dd MMM yyyy'), score })];
  if (difference !== 0) {
    const change = i18n.t('track:wellbeing.scores.chart.data_point.score_change', { difference });
    lines.push(`${difference > 0 ? '↗' : '↘'} ${change}`);
  }
  return { date, value: score, label: lines.join('\n') };
};
