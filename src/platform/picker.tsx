import type { PickerProps } from './contract';

export const Picker = ({ rows, selectedRow, onSelect, accessibilityLabel, colors, testID }: PickerProps) => (
  <select
    aria-label={accessibilityLabel}
    data-testid={testID}
    onChange={({ target }) => onSelect(target.selectedIndex)}
    style={{ width: '100%', height: '100%', margin: 0, cursor: 'pointer', fontSize: 16 }}
    value={rows[selectedRow]?.value}
  >
    {rows.map(({ value, label, isDisabled }, row) => (
      <option
        disabled={isDisabled}
        hidden={isDisabled}
        key={row}
        style={{ color: colors.text, backgroundColor: colors.background }}
        value={value}
      >
        {label}
      </option>
    ))}
  </select>
);
