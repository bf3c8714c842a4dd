import type { AccessibilityState } from 'react-native';

/** The toolkit's older state object stays unread in a browser, these properties work everywhere. */
export const toAriaState = ({ busy, checked, disabled, expanded, selected }: AccessibilityState) => ({
  'aria-busy': busy,
  'aria-checked': checked,
  'aria-disabled': disabled ?? undefined,
  'aria-expanded': expanded,
  'aria-selected': selected,
});
