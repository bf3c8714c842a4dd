import { eachMonthOfInterval } from 'date-fns/eachMonthOfInterval';
import { getDaysInMonth } from 'date-fns/getDaysInMonth';
import { StyleSheet, View } from 'react-native';

import { HideAccessibilityElements } from '@/design/accessibility';
import { MonoText } from '@/design/text';
import { useTheme } from '@/design/theme';
import { FontSizes } from '@/design/tokens';

import { useMonthLabelFormatter } from '../../useMonthLabelFormatter';
import { PADDING_DAYS } from './trendWindow';

/** Month names below the chart. Each name takes up the width of its month. */
export const MonthAxis = ({ startDate, endDate }: { startDate: Date; endDate: Date }) => {
  const { primary } = useTheme().colors.text;
  const getLabel = useMonthLabelFormatter();
  const months = eachMonthOfInterval({ start: startDate, end: endDate }).filter((month) => month >= startDate);

  return (
    <HideAccessibilityElements style={styles.axis}>
      <View style={{ flex: PADDING_DAYS }} />
      {months.map((month) => (
        <MonoText
          align="center"
          color={primary}
          key={month.getTime()}
          sizes={[FontSizes.fontSize12]}
          style={{ flex: getDaysInMonth(month) }}
        >
          {getLabel(month.getMonth(), month.getFullYear())}
        </MonoText>
      ))}
    </HideAccessibilityElements>
  );
};

const styles = StyleSheet.create({
  axis: { flexDirection: 'row', marginTop: 6 },
});
