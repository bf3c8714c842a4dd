import { useEffect } from 'react';

import { device } from '@/platform/device';

/** Reads a text out when it is set and whenever it changes. */
export const useAnnounceAccessibilityMessage = ({ message }: { message?: string }) => {
  useEffect(() => {
    if (message) device.announce(message);
  }, [message]);
};
