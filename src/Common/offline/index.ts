export { InlineNetworkStatusBanner } from './InlineNetworkStatusBanner';
export { OfflineErrorView } from './OfflineErrorView';
export { BANNER_HEIGHT, StatusBanner } from './StatusBanner';
export { useIsOffline, useIsOfflineWithPendingData } from './useIsOfflineWithPendingData';
export { useOfflineStatus } from './useOfflineStatus';
export { withOfflineErrorView } from './withOfflineErrorView';
