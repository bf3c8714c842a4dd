import { View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';

import { useNow } from '@/Common/useNow';
import { MOBILE_PADDING } from '@/design/ContentContainer';
import { useWindowSize } from '@/design/responsive';
import { useTranslation } from '@/localisation';

import { LineChart } from '../charts/line/LineChart';
import { LineChartWithScroll } from '../charts/line/LineChartWithScroll';
import { trackContainerStyle } from '../Container';
import type { CheckIn } from '../moods/checkIns';
import { getMoodLabelKey, moods } from '../moods/moods';
import { useMonthLabelFormatter } from '../useMonthLabelFormatter';
import { getAverageMoodsByMonth, VISIBLE_MONTH_COUNT } from './averageMoods';

export const MonthlyAverageMoodChart = ({ checkIns }: { checkIns: readonly CheckIn[] }) => {
  const { t } = useTranslation('check_in');
  const getMonthLabel = useMonthLabelFormatter();
  const { width } = useWindowSize();
  const { left, right } = useSafeAreaInsets();
  const months = getAverageMoodsByMonth(checkIns, useNow()).map(({ month, year, averageMood }) => ({
    x: getMonthLabel(month, year),
    y: averageMood,
  }));
  const chart = {
    accessibilityLabel: months
      .flatMap(({ x, y }) => {
        const mood = moods[y - 1];
        return mood ? `${x}: ${t(getMoodLabelKey(mood))}` : [];
      })
      .join(', '),
    data: months,
    height: 200,
    pointWidth: Math.floor(
      (Math.min(width - left - right, trackContainerStyle.maxWidth) - 2 * MOBILE_PADDING) / VISIBLE_MONTH_COUNT,
    ),
    yMax: moods.length,
  };

  return (
    <View testID="monthly-average-mood-chart">
      {months.length > VISIBLE_MONTH_COUNT ? (
        <LineChartWithScroll {...chart} pointDisplayCount={VISIBLE_MONTH_COUNT} />
      ) : (
        <LineChart {...chart} />
      )}
    </View>
  );
};
