import { useQuery } from '@apollo/client/react';
import type { ResultOf } from 'gql.tada';

import { USER_ENTITLEMENTS_QUERY } from './entitlementsQuery';

export { USER_ENTITLEMENTS_QUERY };

type Answer = ResultOf<typeof USER_ENTITLEMENTS_QUERY>;

const getEntitlements = (answer: Answer | undefined) => {
  const granted = answer?.user?.entitlements;
  return {
    departmentLocationSelection: granted?.departmentLocationSelection ?? false,
    lineManagerContent: granted?.lineManagerContent ?? false,
    tevoliHelp: granted?.tevoliHelp ?? false,
    tevoliTalk: granted?.tevoliTalk ?? false,
    userManagement: granted?.userManagement ?? false,
    supersetAnalytics: granted?.supersetAnalytics ?? false,
    qiro: granted?.qiro ?? false,
    qiroVoice: granted?.qiroVoice ?? false,
    organisationHealthBenchmark: granted?.organisationHealthBenchmark ?? false,
    bespokeHelpContent: granted?.bespokeHelpContent ?? false,
    generalHelpContent: granted?.generalHelpContent ?? false,
    explore: granted?.explore ?? false,
    moodTracker: granted?.moodTracker ?? false,
    wellbeingTracker: granted?.wellbeingTracker ?? false,
    talkAiMatching: granted?.talkAiMatching ?? false,
  };
};

export type Entitlements = ReturnType<typeof getEntitlements>;

/**
 * What the person's organisation was granted. A flag is false until the service has said true. `isKnown` when it has
 * answered, now or at an earlier start.
 */
export const useUserEntitlements = () => {
  const { data, loading, error } = useQuery(USER_ENTITLEMENTS_QUERY, { fetchPolicy: 'cache-and-network' });

  return { entitlements: getEntitlements(data), isKnown: Boolean(data?.user?.entitlements), loading, error };
};

export default useUserEntitlements;
