import { getAnalytics, logEvent, setUserProperties } from '@react-native-firebase/analytics';

import type { MobileAnalytics } from './contract';

export const mobileAnalytics: MobileAnalytics = {
  viewScreen: async (name) => logEvent(getAnalytics(), 'screen_view', { screen_name: name, screen_class: name }),
  setUserProperties: async (properties) => setUserProperties(getAnalytics(), { ...properties }),
};
