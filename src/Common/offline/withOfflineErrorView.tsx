import type { ComponentType } from 'react';

import { OfflineErrorView } from './OfflineErrorView';
import { type PendingData, useIsOfflineWithPendingData } from './useIsOfflineWithPendingData';

/** Shows the offline message in the screen's place while its data can't come. */
export const withOfflineErrorView = <Props extends object>(Screen: ComponentType<Props>) =>
  function WithOfflineErrorView(props: Props & PendingData) {
    return useIsOfflineWithPendingData(props) ? <OfflineErrorView /> : <Screen {...props} />;
  };
