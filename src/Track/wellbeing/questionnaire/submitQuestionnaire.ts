import { track } from '@/app/tracking';
import { Events, multiDestinationLogger } from '@/app/tracking/multiDestinationLogger';
import { getSentAtTimestamp } from '@/app/tracking/serverside';
import { createListeners } from '@/platform/live';
import { SCORE_SCREEN_QUERY } from '@/Services/Track/Wellbeing';
import { client, createEntrySender, getNew, tellSavedAfterAll, watched } from '@/state';
import type { SendingContext } from '@/state/sending/deliver';

import { getBandsByCategory } from './bandsByCategory';
import { SUBMIT_MUTATION } from './documents';
import { endRun } from './questionnaireRun';
import type { QuestionnaireParamList } from './routes';

type Submission = Pick<QuestionnaireParamList['WellbeingQuestionnaireSubmit'], 'completedQuestionnaire' | 'sessionId'>;

const fetchScores = async (context: SendingContext) => {
  // Into the cache, so that the tab shows what was found.
  const { data } = await client.query({ query: SCORE_SCREEN_QUERY, fetchPolicy: 'network-only', context });
  return (data?.user?.wellbeingTrackerScores?.edges ?? []).flatMap((edge) => edge?.node ?? []);
};

const recordings = createListeners<void>();

export const onQuestionnaireRecorded = recordings.add;

/** Its results are the new scores, as far as the service gives them. */
export const questionnaires = createEntrySender({
  look: (_submission: Submission, context) => fetchScores(context),
  before: {
    look: fetchScores,
    guess: (now, moment) => now.filter(({ date }) => !date || Date.parse(date) < moment),
  },
  send: async ({ completedQuestionnaire: { questionnaireVersion, responses } }, context) => {
    const { data } = await client.mutate({
      mutation: SUBMIT_MUTATION,
      variables: {
        input: { questionnaireVersion, responses: [...responses], clientSentAtUtcTimestamp: getSentAtTimestamp() },
      },
      context,
    });
    const score = data?.saveTevoliIndexResponses?.wellbeingTrackerScore;
    if (!score) {
      // It was recorded all the same, and the tab would ask for another.
      const refetched = client.refetchQueries({ include: watched('UserWellbeingTrackerScoresForScoreScreen')() });
      await refetched.catch(() => undefined);
      return null;
    }
    // Without a stored list there's nothing to add to: the tab will ask for it.
    client.cache.updateQuery({ query: SCORE_SCREEN_QUERY }, (stored) => {
      if (!stored?.user) return undefined;
      const edges = [{ node: score }, ...(stored.user.wellbeingTrackerScores?.edges ?? [])];
      return { ...stored, user: { ...stored.user, wellbeingTrackerScores: { edges } } };
    });
    return score;
  },
  find: (now, _submission, before) => getNew(now, before)[0],
  isSame: () => true,
  onRecorded(score, { sessionId }) {
    endRun();
    recordings.tell();
    if (score?.categories) {
      void multiDestinationLogger({
        eventName: Events.IndexSubmitted,
        properties: getBandsByCategory(score.categories),
      });
    }
    track('index-completed', { sessionId });
  },
  tellAfterAll: tellSavedAfterAll,
});
