import { identifyBrazeUser } from '@/app/braze';
import type { useFeatureFlagUserContext } from '@/app/featureFlags';
import { logException } from '@/app/logging';
import { type AnalyticsUserTraits, identify, track } from '@/app/tracking';
import { updateDbUserLocaleIfNeeded } from '@/localisation/userLocale';
import { crashReports } from '@/platform/crashReports';
import { device } from '@/platform/device';
import type { LoginAction } from '@/Services/Login/LoginAction';
import { updateUser } from '@/Services/User/updateUser';
import { client } from '@/state';

export type IdentifyFeatureFlagUser = ReturnType<typeof useFeatureFlagUserContext>['identifyFeatureFlagUser'];

interface Newcomer {
  user: Parameters<IdentifyFeatureFlagUser>[0];
  identifyFeatureFlagUser: IdentifyFeatureFlagUser;
  /** What analytics learn of the person. Without it a screen tells them. */
  traits?: AnalyticsUserTraits | Promise<AnalyticsUserTraits>;
  loginAction: LoginAction;
  /** A function is called when the flags are the person's own. */
  isFirstLogin: boolean | (() => Promise<boolean | undefined>);
  /** What the service has to learn. */
  updateRecord?: (session: AbortSignal) => Promise<unknown>;
}

const updateTimeZoneAndLocale = async (session: AbortSignal) => {
  await updateUser({ timezone: device.timeZone() });
  if (!session.aborted) await updateDbUserLocaleIfNeeded();
};

/**
 * Tells everybody who has signed in. None of it is waited for by a screen or by the rest, some networks keep the flag
 * service away for good, and whoever has left meanwhile isn't named again. Never fails.
 */
export const setUpSession = async (session: AbortSignal, newcomer: Newcomer): Promise<void> => {
  if (session.aborted) return;
  const { user, identifyFeatureFlagUser, loginAction, updateRecord = updateTimeZoneAndLocale } = newcomer;
  crashReports.setUser({ id: user.userId });
  const areFlagsSet = identifyFeatureFlagUser(user).catch(logException);

  const report = (error: unknown): undefined => {
    if (!session.aborted) logException(error);
    return undefined;
  };

  const readIsFirstLogin = async () => {
    if (typeof newcomer.isFirstLogin === 'boolean') return newcomer.isFirstLogin;
    await areFlagsSet;
    return session.aborted ? undefined : newcomer.isFirstLogin().catch(report);
  };

  const tellAnalytics = async () => {
    const traits = await newcomer.traits;
    const isFirstLogin = await readIsFirstLogin();
    if (session.aborted) return;
    // The smaller of the two services may take its time.
    if (traits) void identify(user.userId, traits);
    track('login-successful', { subdomain: user.subdomain ?? undefined, isFirstLogin, loginAction, type: 'success' });
  };

  await Promise.all([
    areFlagsSet,
    tellAnalytics(),
    identifyBrazeUser(client, user.userId),
    updateRecord(session).catch(report),
  ]);
};
