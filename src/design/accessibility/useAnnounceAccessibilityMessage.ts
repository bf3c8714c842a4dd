import { useEffect, useSyncExternalStore } from 'react';

import { device } from '@/platform/device';

/** Reads a text out when it is set and whenever it changes. */
export const useAnnounceAccessibilityMessage = ({ message }: { message?: string }) => {
  useEffect(() => {
    if (message) device.announce(message);
  }, [message]);
};

/** For what is drawn as an alert. A browser reads that out by itself, a phone doesn't. */
export const useAnnounceAlert = (message?: string) => {
  const hasScreenReader = useSyncExternalStore(device.screenReader.onChange, device.screenReader.current);
  useAnnounceAccessibilityMessage({ message: hasScreenReader ? message : undefined });
};
