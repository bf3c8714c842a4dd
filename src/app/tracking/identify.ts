import { logDevOnlyWarning } from '@/app/logging';
import type { Properties } from '@/platform/contract';
import { mobileAnalytics } from '@/platform/mobileAnalytics';
import { productAnalytics } from '@/platform/productAnalytics';

export type AnalyticsUserTraits = Properties;

/** The few traits that the smaller service gets, as texts. */
const SHARED_TRAITS = ['subdomain', 'groupId', 'userType'];

/** Tells both services who the person is. */
export const identify = async (userId: string, traits: AnalyticsUserTraits): Promise<void> => {
  try {
    productAnalytics.identify(userId, traits);
    const shared = SHARED_TRAITS.filter((name) => name in traits);
    await mobileAnalytics.setUserProperties(
      Object.fromEntries(shared.map((name) => [name, String(traits[name] ?? '')])),
    );
  } catch (error) {
    logDevOnlyWarning(error);
  }
};
