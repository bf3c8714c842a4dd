import type { BackendFeature } from '../features/feature';
import { handleAnalyticsEvents } from './handleAnalyticsEvents';
import { handleCrashReports } from './handleCrashReports';
import { connectDevice, handleNativeFeatureCall } from './devices';
import { streamFeatureFlags } from './flags';
import { handleIdentityProviderRequest } from './handleIdentityProviderRequest';
import { showSentMails } from './showSentMails';

export const simulatedThirdPartyServices: BackendFeature = {
  paths: {
    '/analytics': handleAnalyticsEvents,
    '/device': handleNativeFeatureCall,
    '/flags': streamFeatureFlags,
    '/identity': handleIdentityProviderRequest,
    '/inbox': showSentMails,
    '/reports': handleCrashReports,
  },
  sockets: { '/device': connectDevice },
};
