import type { ComponentType } from 'react';

import { OfflineErrorView } from './OfflineErrorView';
import { type DataLoadingStatus, useIsOfflineWithPendingData } from './useIsOfflineWithPendingData';

/** Shows an offline message instead of the screen while the screen can't load its data. */
export const withOfflineErrorView = <Props extends object>(Screen: ComponentType<Props>) =>
  function WithOfflineErrorView(props: Props & DataLoadingStatus) {
    return useIsOfflineWithPendingData(props) ? <OfflineErrorView /> : <Screen {...props} />;
  };
