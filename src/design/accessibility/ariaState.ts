import type { AccessibilityState } from 'react-native';

/** The older `accessibilityState` stays unread by react-native-web, while these properties work everywhere. */
export const toAriaState = ({ busy, checked, disabled, expanded, selected }: AccessibilityState) => ({
  'aria-busy': busy,
  'aria-checked': checked,
  'aria-disabled': disabled ?? undefined,
  'aria-expanded': expanded,
  'aria-selected': selected,
});
