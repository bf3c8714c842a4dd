import { reportToLocalBackend } from './backendDevice';
import type { FirebaseAnalytics } from './contract';

export const firebaseAnalytics: FirebaseAnalytics = {
  trackScreenView: (name) => reportToLocalBackend('mobileAnalytics', 'viewScreen', name),
  setUserProperties: (properties) => reportToLocalBackend('mobileAnalytics', 'setUserProperties', properties),
};
