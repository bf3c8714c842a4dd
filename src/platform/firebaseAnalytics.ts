import { reportNativeCallToLocalBackend } from './nativeSimulation';
import type { FirebaseAnalytics } from './contract';

export const firebaseAnalytics: FirebaseAnalytics = {
  trackScreenView: (name) => reportNativeCallToLocalBackend('mobileAnalytics', 'viewScreen', name),
  setUserProperties: (properties) => reportNativeCallToLocalBackend('mobileAnalytics', 'setUserProperties', properties),
};
