import { logDevOnlyWarning } from '@/app/logging';
import type { Properties } from '@/platform/contract';
import { productAnalytics } from '@/platform/productAnalytics';

/** Reports what somebody did. Never fails: measuring must not disturb the app. */
export const track = (event: string, properties?: Properties): void => {
  try {
    productAnalytics.track(event, properties);
  } catch (error) {
    logDevOnlyWarning(error);
  }
};
