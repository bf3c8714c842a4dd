import { logDevOnlyWarning } from '@/app/logging';
import type { Properties } from '@/platform/contract';
import { mobileAnalytics } from '@/platform/mobileAnalytics';

import { track } from './track';

/** Reports that a screen was opened, to both services. */
export const screen = async (routeName: string, properties?: Properties): Promise<void> => {
  track(`Viewed ${routeName} Screen`, properties);
  await mobileAnalytics.viewScreen(routeName).catch(logDevOnlyWarning);
};
