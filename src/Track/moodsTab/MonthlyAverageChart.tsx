import { View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';

import { useNow } from '@/Common/useNow';
import { MOBILE_PADDING } from '@/design/ContentContainer';
import { useWindow } from '@/design/responsive';
import { useTranslation } from '@/localisation';

import { LineChart } from '../charts/line/LineChart';
import { LineChartWithScroll } from '../charts/line/LineChartWithScroll';
import { containerStyle } from '../Container';
import type { CheckIn } from '../moods/checkIns';
import { getMoodLabelKey, moods } from '../moods/moods';
import { useMonthLabel } from '../useMonthLabel';
import { getAverageMoodsByMonth, SHOWN_MONTHS } from './averageMoods';

export const MonthlyAverageChart = ({ checkIns }: { checkIns: readonly CheckIn[] }) => {
  const { t } = useTranslation('check_in');
  const getMonthLabel = useMonthLabel();
  const { width } = useWindow();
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
      (Math.min(width - left - right, containerStyle.maxWidth) - 2 * MOBILE_PADDING) / SHOWN_MONTHS,
    ),
    yMax: moods.length,
  };

  return (
    <View testID="monthly-average-mood-chart">
      {months.length > SHOWN_MONTHS ? (
        <LineChartWithScroll {...chart} pointDisplayCount={SHOWN_MONTHS} />
      ) : (
        <LineChart {...chart} />
      )}
    </View>
  );
};
