import type { BackendFeature } from '../features/feature';
import { handleAnalyticsEvents } from './handleAnalyticsEvents';
import { handleCrashReports } from './handleCrashReports';
import { connectDevice, handleNativeFeatureCall } from './handleNativeFeatureCall';
import { streamFeatureFlags } from './flags';
import { handleIdentityProviderRequest } from './handleIdentityProviderRequest';
import { showInbox } from './showInbox';

export const simulatedThirdPartyServices: BackendFeature = {
  paths: {
    '/analytics': handleAnalyticsEvents,
    '/device': handleNativeFeatureCall,
    '/flags': streamFeatureFlags,
    '/identity': handleIdentityProviderRequest,
    '/inbox': showInbox,
    '/reports': handleCrashReports,
  },
  sockets: { '/device': connectDevice },
};
