import type { Feature } from '../feature';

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

/** What an organisation wasn't granted is false, not missing. */
export const entitlements: Feature = {
  main: {
    OrganisationEntitlements: Object.fromEntries(
      names.map((name) => [name, (granted: Record<string, boolean>) => granted[name] ?? false]),
    ),
  },
};
