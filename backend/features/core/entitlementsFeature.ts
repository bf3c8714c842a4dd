import type { BackendFeature } from '../feature';

const names = [
  'bespokeHelpContent',
  'departmentLocationSelection',
  'explore',
  'generalHelpContent',
  'lineManagerContent',
  'moodTracker',
  'organisationHealthBenchmark',
  'qiro',
  'qiroVoice',
  'supersetAnalytics',
  'talkAiMatching',
  'tevoliHelp',
  'tevoliTalk',
  'userManagement',
  'wellbeingTracker',
] as const;

/** Returns `false` for a missing entitlement instead of omitting it. */
export const entitlementsFeature: BackendFeature = {
  main: {
    OrganisationEntitlements: Object.fromEntries(
      names.map((name) => [name, (granted: Record<string, boolean>) => granted[name] ?? false]),
    ),
  },
};
