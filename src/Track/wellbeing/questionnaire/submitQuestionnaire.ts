import { getSentAtTimestamp } from '@/app/tracking/serverside';
import { logGraphQLErrorExceptExcluded } from '@/Services';
import { SCORE_SCREEN_QUERY } from '@/Services/Track/Wellbeing';
import { client, createSender, getNew, watched } from '@/state';

import { SUBMIT_MUTATION } from './documents';
import type { CompletedQuestionnaire } from './routes';

const fetchScores = async () => {
  // Into the cache, so that the tab shows what was found.
  const { data } = await client.query({ query: SCORE_SCREEN_QUERY, fetchPolicy: 'network-only' });
  return (data?.user?.wellbeingTrackerScores?.edges ?? []).flatMap((edge) => edge?.node ?? []);
};

/** One for each run through the questions. It gives the score, unless the service leaves it out. */
export const createQuestionnaireSender = () =>
  createSender({
    look: fetchScores,
    lookBefore: fetchScores,
    getEarlier: (now, moment) => now.filter(({ date }) => !date || Date.parse(date) < moment),
    send: async ({ questionnaireVersion, responses }: CompletedQuestionnaire, context) => {
      const { data } = await client
        .mutate({
          mutation: SUBMIT_MUTATION,
          variables: {
            input: { questionnaireVersion, responses: [...responses], clientSentAtUtcTimestamp: getSentAtTimestamp() },
          },
          context,
        })
        .catch((error: unknown) => {
          logGraphQLErrorExceptExcluded(error);
          throw error;
        });
      const score = data?.saveTevoliIndexResponses?.wellbeingTrackerScore;
      if (!score) {
        // It was recorded all the same, and the tab would ask for another.
        const refetched = client.refetchQueries({ include: watched('UserWellbeingTrackerScoresForScoreScreen')() });
        await refetched.catch(() => undefined);
        return undefined;
      }
      // Without a stored list there's nothing to add to: the tab will ask for it.
      client.cache.updateQuery({ query: SCORE_SCREEN_QUERY }, (stored) => {
        if (!stored?.user) return undefined;
        const edges = [{ node: score }, ...(stored.user.wellbeingTrackerScores?.edges ?? [])];
        return { ...stored, user: { ...stored.user, wellbeingTrackerScores: { edges } } };
      });
      return score;
    },
    find: (now, _answers, before) => getNew(now, before)[0],
  });
