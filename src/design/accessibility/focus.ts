import { type RefObject, useEffect } from 'react';

import type { Stop } from '@/platform/contract';
import { device } from '@/platform/device';

/** Any element that is drawn by the platform. */
export type FocusRef = RefObject<{ focus(): void } | null>;

export const setAccessibilityFocus = ({ current }: FocusRef) => {
  if (current) device.moveScreenReaderTo(current);
};

/** Gives way to whoever has gone on to something else meanwhile. */
export const setAccessibilityFocusLater = (focusRef: FocusRef, delay: number): Stop => {
  const controlBefore = device.getControlAtRisk();
  const timer = setTimeout(() => {
    const control = device.getControlAtRisk();
    if (!control || control === controlBefore) setAccessibilityFocus(focusRef);
  }, delay);
  return () => clearTimeout(timer);
};

let settledControl: object | undefined;

/** To be called when a sheet has given the focus back: the title of the screen beneath must leave it there. */
export const settleFocus = () => {
  settledControl = device.getControlAtRisk() ?? undefined;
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
  useEffect(() => {
    let cancel: Stop | undefined;
    const assign = () => {
      cancel?.();
      cancel = setAccessibilityFocusLater(focusRef, timeout);
    };
    // A screen whose content came late has already had its event.
    if (navigation.isFocused()) assign();
    const stop = navigation.addListener('focus', () => {
      if (device.getControlAtRisk() !== settledControl) assign();
    });
    return () => {
      stop();
      cancel?.();
    };
  }, [navigation, focusRef, timeout]);
};
