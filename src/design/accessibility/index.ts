export * from './AccessibilityService';
export { toAriaState } from './ariaState';
export * from './focus';
export { HideAccessibilityElements } from './HideAccessibilityElements';
export { useAnnounceAccessibilityMessage, useAnnounceAlert } from './useAnnounceAccessibilityMessage';
