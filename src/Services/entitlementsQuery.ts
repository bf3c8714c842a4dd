import { graphql } from '@/state/graphql';

export const USER_ENTITLEMENTS_QUERY = graphql(`
  query useUserEntitlements {
    user {
      id
      entitlements {
        departmentLocationSelection
        lineManagerContent
        tevoliHelp
        tevoliTalk
        userManagement
        supersetAnalytics
        qiro
        qiroVoice
        organisationHealthBenchmark
        bespokeHelpContent
        generalHelpContent
        explore
        moodTracker
        wellbeingTracker
        talkAiMatching
      }
    }
  }
`);
