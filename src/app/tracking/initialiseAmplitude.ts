import { logDevOnlyWarning } from '@/app/logging';
import { AMPLITUDE_API_KEY } from '@/env';
import { productAnalytics } from '@/platform/productAnalytics';

export const initialiseAmplitude = (): Promise<void> =>
  productAnalytics.start(AMPLITUDE_API_KEY).catch(logDevOnlyWarning);
