import type { AccessibilityState } from 'react-native';

/** Converts `accessibilityState` to `aria-` props, because react-native-web ignores `accessibilityState`. */
export const toAriaProps = ({ busy, checked, disabled, expanded, selected }: AccessibilityState) => ({
  'aria-busy': busy,
  'aria-checked': checked,
  'aria-disabled': disabled ?? undefined,
  'aria-expanded': expanded,
  'aria-selected': selected,
});
