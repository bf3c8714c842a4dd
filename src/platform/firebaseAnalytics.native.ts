import { getAnalytics, logEvent, setUserProperties } from '@react-native-firebase/analytics';

import type { FirebaseAnalytics } from './contract';

export const firebaseAnalytics: FirebaseAnalytics = {
  trackScreenView: async (name) => logEvent(getAnalytics(), 'screen_view', { screen_name: name, screen_class: name }),
  setUserProperties: async (properties) => setUserProperties(getAnalytics(), { ...properties }),
};
