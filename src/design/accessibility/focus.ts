import { type RefObject, useEffect, useRef } from 'react';

import { device } from '@/platform/device';

/** Any element that is drawn by the platform. */
export type FocusRef = RefObject<{ focus(): void } | null>;

export const setAccessibilityFocus = ({ current }: FocusRef) => {
  if (current) device.moveScreenReaderTo(current);
};

interface FocusableScreen {
  isFocused(): boolean;
  addListener(event: 'focus', listener: () => void): () => void;
}

interface AssignedFocus {
  navigation: FocusableScreen;
  focusRef: FocusRef;
  /** In milliseconds. */
  timeout?: number;
}

/** Moves the screen reader to an element whenever the screen gains focus. */
export const useAssignFocus = ({ navigation, focusRef, timeout = 0 }: AssignedFocus) => {
  const timer = useRef<ReturnType<typeof setTimeout>>(undefined);

  useEffect(() => {
    const assign = () => {
      clearTimeout(timer.current);
      timer.current = setTimeout(() => setAccessibilityFocus(focusRef), timeout);
    };
    // A screen whose content came late has already had its event.
    if (navigation.isFocused()) assign();
    const stop = navigation.addListener('focus', assign);
    return () => {
      stop();
      clearTimeout(timer.current);
    };
  }, [navigation, focusRef, timeout]);
};
