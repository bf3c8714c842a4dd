import { format } from 'date-fns/format';
import { parseISO } from 'date-fns/parseISO';
import { StyleSheet, View } from 'react-native';

import { Touchable } from '@/design/pressables';
import { BodyText } from '@/design/text';
import { useTheme } from '@/design/theme';
import { FontSizes } from '@/design/tokens';
import { getUserLocale, mapUserLocaleToShorthand } from '@/localisation';

import type { TimeSlot } from '../../gateway/records';

/** Returns the local time in lower case, such as "2:30 pm". */
export const formatTime = (start: string) => {
  const pattern = getUserLocale() === 'en-GB' ? 'h:mm aaa' : 'p';
  return format(parseISO(start), pattern, { locale: mapUserLocaleToShorthand() }).toLowerCase();
};

interface TimeSelectorProps {
  slots: readonly TimeSlot[];
  selectedSlot: TimeSlot | undefined;
  onSlotSelection: (slot: TimeSlot) => void;
}

export const TimeSelector = ({ slots, selectedSlot, onSlotSelection }: TimeSelectorProps) => {
  const { background, border, brand, text } = useTheme().colors;

  return (
    <View accessibilityRole="radiogroup" style={styles.columns}>
      {slots.map((slot, index) => {
        const isSelected = slot.start === selectedSlot?.start && slot.end === selectedSlot.end;
        const time = formatTime(slot.start);

        return (
          <Touchable
            accessibilityLabel={time}
            accessibilityRole="radio"
            aria-checked={isSelected}
            // Each day uses the same keys, so React reuses the buttons when the user selects another day. Mounting new
            // buttons would be slower.
            key={index}
            onPress={() => onSlotSelection(slot)}
            style={[
              styles.slot,
              { backgroundColor: background.card, borderColor: border.secondary },
              isSelected && { borderColor: brand.primary, boxShadow: `0 0 0 1px ${brand.primary}` },
            ]}
          >
            <BodyText align="center" color={text.primary} sizes={[FontSizes.fontSize14]}>
              {time}
            </BodyText>
          </Touchable>
        );
      })}
    </View>
  );
};

const styles = StyleSheet.create({
  columns: { flexDirection: 'row', flexWrap: 'wrap', columnGap: '4%', rowGap: 20, marginBottom: 24 },
  slot: {
    justifyContent: 'center',
    width: '48%',
    maxWidth: 170,
    minHeight: 40,
    borderWidth: 1,
    borderRadius: 16,
    paddingHorizontal: 8,
  },
});
