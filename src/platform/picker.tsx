import type { PickerProps } from './contract';

// Hides the control's own text. Doesn't use `opacity: 0`, because the focus ring has to stay visible.
const transparent = {
  appearance: 'none',
  border: 0,
  borderRadius: 10,
  background: 'none',
  color: 'transparent',
} as const;

export const Picker = ({
  rows,
  selectedRow,
  onSelect,
  accessibilityLabel,
  colors,
  isTransparent = false,
  testID,
}: PickerProps) => (
  <select
    aria-label={accessibilityLabel}
    data-testid={testID}
    onChange={({ target }) => onSelect(target.selectedIndex)}
    style={{
      width: '100%',
      height: '100%',
      margin: 0,
      cursor: 'pointer',
      fontSize: 16,
      ...(isTransparent && transparent),
    }}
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
