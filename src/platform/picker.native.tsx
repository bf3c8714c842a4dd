import { Picker as SystemPicker } from '@react-native-picker/picker';
import { StyleSheet } from 'react-native';

import type { PickerProps } from './contract';

export const Picker = ({
  rows,
  selectedRow,
  onSelect,
  accessibilityLabel,
  colors,
  isTransparent = false,
  testID,
}: PickerProps) => (
  <SystemPicker
    // TalkBack reads this in place of the selected row.
    accessibilityLabel={[accessibilityLabel, rows[selectedRow]?.label].filter(Boolean).join(', ')}
    onValueChange={(_value, row) => onSelect(row)}
    selectedValue={selectedRow}
    style={[styles.picker, isTransparent && styles.transparent]}
    testID={testID}
  >
    {rows.map(({ label, isDisabled }, row) => (
      <SystemPicker.Item
        color={colors.text}
        enabled={!isDisabled}
        key={row}
        label={label}
        style={{ backgroundColor: colors.background }}
        value={row}
      />
    ))}
  </SystemPicker>
);

const styles = StyleSheet.create({
  picker: { flexGrow: 1 },
  // TalkBack passes over what is wholly transparent.
  transparent: { opacity: 0.001 },
});
