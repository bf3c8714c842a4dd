import { createContext, type PropsWithChildren, useContext, useMemo, useSyncExternalStore } from 'react';

import { device } from '@/platform/device';

export const AccessibilityServiceContext = createContext({ isBoldTextEnabled: false });

export const AccessibilityServiceProvider = ({ children }: PropsWithChildren) => {
  const isBoldTextEnabled = useSyncExternalStore(device.boldText.onChange, device.boldText.current);
  const service = useMemo(() => ({ isBoldTextEnabled }), [isBoldTextEnabled]);
  return <AccessibilityServiceContext.Provider value={service}>{children}</AccessibilityServiceContext.Provider>;
};

export const useAccessibilityService = () => useContext(AccessibilityServiceContext);
