import { track } from '@/app/tracking';
import { Events, multiDestinationLogger } from '@/app/tracking/multiDestinationLogger';
import { getSentAtTimestamp } from '@/app/tracking/serverside';
import { logGraphQLErrorExceptExcluded } from '@/Services';
import { SCORE_SCREEN_QUERY } from '@/Services/Track/Wellbeing';
import { client, createEntrySender, getNew, watched } from '@/state';
import type { SendingContext } from '@/state/sending/answerInTime';

import { recordOnce } from '../../recordOnce';
import { getBandsByCategory } from './bandsByCategory';
import { SUBMIT_MUTATION } from './documents';
import type { QuestionnaireParamList } from './routes';

type Submission = Pick<QuestionnaireParamList['WellbeingQuestionnaireSubmit'], 'completedQuestionnaire' | 'sessionId'>;

const fetchScores = async (context: SendingContext) => {
  // Into the cache, so that the tab shows what was found.
  const { data } = await client.query({ query: SCORE_SCREEN_QUERY, fetchPolicy: 'network-only', context });
  return (data?.user?.wellbeingTrackerScores?.edges ?? []).flatMap((edge) => edge?.node ?? []);
};

/** It gives the score, unless the service leaves it out. */
const createQuestionnaireSender = () =>
  createEntrySender({
    look: (_submission: Submission, context) => fetchScores(context),
    lookBefore: fetchScores,
    getEarlier: (now, moment) => now.filter(({ date }) => !date || Date.parse(date) < moment),
    send: async ({ completedQuestionnaire }, context) => {
      const { questionnaireVersion, responses } = completedQuestionnaire;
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
    find: (now, _submission, before) => getNew(now, before)[0],
  });

/** One for each run through the questions. */
export const createQuestionnaireRecorder = () =>
  recordOnce(createQuestionnaireSender(), (score, { sessionId }) => {
    if (score?.categories) {
      void multiDestinationLogger({
        eventName: Events.IndexSubmitted,
        properties: getBandsByCategory(score.categories),
      });
    }
    track('index-completed', { sessionId });
  });
