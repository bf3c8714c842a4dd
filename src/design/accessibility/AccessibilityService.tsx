import { createContext, type PropsWithChildren, useContext, useSyncExternalStore } from 'react';

import { device } from '@/platform/device';

export const AccessibilityServiceContext = createContext({ isBoldTextEnabled: false });

export const AccessibilityServiceProvider = ({ children }: PropsWithChildren) => {
  const isBoldTextEnabled = useSyncExternalStore(device.isBoldTextEnabled.onChange, device.isBoldTextEnabled.current);
  return (
    <AccessibilityServiceContext.Provider value={{ isBoldTextEnabled }}>
      {children}
    </AccessibilityServiceContext.Provider>
  );
};

export const useAccessibilityService = () => useContext(AccessibilityServiceContext);
