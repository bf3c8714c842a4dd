export * from './AccessibilityService';
export { AlertRegion } from './AlertRegion';
export { toAriaProps } from './toAriaProps';
export * from './focus';
export { HideAccessibilityElements } from './HideAccessibilityElements';
export { useAnnounceAccessibilityMessage } from './useAnnounceAccessibilityMessage';
