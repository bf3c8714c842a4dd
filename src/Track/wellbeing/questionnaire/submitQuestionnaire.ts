import { getSentAtTimestamp } from '@/app/tracking/serverside';
import { logGraphQLErrorExceptExcluded } from '@/Services';
import { SCORE_SCREEN_QUERY } from '@/Services/Track/Wellbeing';
import { client, sendOrFind } from '@/state';

import { hasCompletedIndexRecently } from '../rules';
import { SUBMIT_MUTATION } from './documents';
import type { CompletedQuestionnaire } from './routes';

const send = async ({ questionnaireVersion, responses }: CompletedQuestionnaire) => {
  const { data } = await client.mutate({
    mutation: SUBMIT_MUTATION,
    variables: {
      input: { questionnaireVersion, responses: [...responses], clientSentAtUtcTimestamp: getSentAtTimestamp() },
    },
  });
  const score = data?.saveTevoliIndexResponses?.wellbeingTrackerScore;

  // Without a stored list there's nothing to add to: the tab will ask for it.
  client.cache.updateQuery({ query: SCORE_SCREEN_QUERY }, (stored) => {
    if (!score || !stored?.user) return undefined;
    const edges = [{ node: score }, ...(stored.user.wellbeingTrackerScores?.edges ?? [])];
    return { ...stored, user: { ...stored.user, wellbeingTrackerScores: { edges } } };
  });
  return score;
};

/** Nobody is asked twice in a day. */
const findTodaysScore = async () => {
  const { data } = await client.query({
    query: SCORE_SCREEN_QUERY,
    fetchPolicy: 'network-only',
    context: { timeout: 3000 },
  });
  const latest = data?.user?.wellbeingTrackerScores?.edges?.find((edge) => edge?.node)?.node;
  return latest?.date && hasCompletedIndexRecently(latest.date, 1) ? latest : undefined;
};

/** Hands in the answers for a score. */
export const submitQuestionnaire = (questionnaire: CompletedQuestionnaire, isRetry: boolean) =>
  sendOrFind({
    send: () =>
      send(questionnaire).catch((error: unknown) => {
        logGraphQLErrorExceptExcluded(error);
        throw error;
      }),
    find: findTodaysScore,
    wasTried: isRetry,
  });
