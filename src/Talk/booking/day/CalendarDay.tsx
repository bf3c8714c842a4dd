import { format } from 'date-fns/format';
import { memo } from 'react';
import { StyleSheet, View } from 'react-native';

import { Touchable } from '@/design/pressables';
import { BodyText } from '@/design/text';
import { useTheme } from '@/design/theme';
import { FontSizes } from '@/design/tokens';
import { mapUserLocaleToShorthand } from '@/localisation';

interface CalendarDayProps {
  date: Date;
  isToday: boolean;
  isFree: boolean;
  isSelected: boolean;
  onPress: (day: number) => void;
}

/** Memoised, so that selecting a day doesn't re-render the whole calendar. */
export const CalendarDay = memo(function CalendarDay({ date, isToday, isFree, isSelected, onPress }: CalendarDayProps) {
  const { border, primary, staticPalette, text } = useTheme().colors;

  return (
    <Touchable
      accessibilityLabel={format(date, 'PPPP', { locale: mapUserLocaleToShorthand() })}
      accessibilityRole="radio"
      aria-checked={isSelected}
      disabled={!isFree}
      onPress={() => onPress(date.getTime())}
      style={[styles.cell, !isFree && styles.full]}
      testID="practitioner-calendar-day"
    >
      <View
        style={[
          styles.circle,
          (isToday || isSelected) && { borderColor: border.secondary },
          isSelected && { backgroundColor: primary },
        ]}
      >
        <BodyText
          align="center"
          color={isSelected ? staticPalette.white : text.primary}
          lineHeight={20}
          sizes={[FontSizes.fontSize14]}
        >
          {date.getDate()}
        </BodyText>
      </View>
    </Touchable>
  );
});

const styles = StyleSheet.create({
  cell: { flex: 1, alignItems: 'center', paddingVertical: 6 },
  full: { opacity: 0.5 },
  circle: {
    justifyContent: 'center',
    minWidth: 32,
    minHeight: 32,
    borderWidth: 1,
    borderColor: 'transparent',
    borderRadius: 32,
  },
});
