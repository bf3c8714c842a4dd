import { track } from '@/app/tracking';
import { Events, multiDestinationLogger } from '@/app/tracking/multiDestinationLogger';
import { getSentAtTimestamp } from '@/app/tracking/serverside';
import { logGraphQLErrorExceptExcluded } from '@/Services';
import { SCORE_SCREEN_QUERY } from '@/Services/Track/Wellbeing';
import { client, createEntrySender, getNew, watched } from '@/state';
import type { SendingContext } from '@/state/sending/answerInTime';

import { getBandsByCategory } from './bandsByCategory';
import { SUBMIT_MUTATION } from './documents';
import type { QuestionnaireParamList } from './routes';

type Submission = Pick<QuestionnaireParamList['WellbeingQuestionnaireSubmit'], 'completedQuestionnaire' | 'sessionId'>;

const fetchScores = async (context: SendingContext) => {
  // Into the cache, so that the tab shows what was found.
  const { data } = await client.query({ query: SCORE_SCREEN_QUERY, fetchPolicy: 'network-only', context });
  return (data?.user?.wellbeingTrackerScores?.edges ?? []).flatMap((edge) => edge?.node ?? []);
};

interface Recorded extends Pick<Submission, 'completedQuestionnaire'> {
  /** The service may leave it out. */
  score: Awaited<ReturnType<typeof fetchScores>>[number] | null;
}

/** One for each run through the questions. It gives what was recorded, which an earlier press may have sent. */
export const createQuestionnaireRecorder = (onRecorded: () => void) =>
  createEntrySender({
    look: (_submission: Submission, context) => fetchScores(context),
    lookBefore: fetchScores,
    getEarlier: (now, moment) => now.filter(({ date }) => !date || Date.parse(date) < moment),
    send: async ({ completedQuestionnaire }, context): Promise<Recorded> => {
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
        return { score: null, completedQuestionnaire };
      }
      // Without a stored list there's nothing to add to: the tab will ask for it.
      client.cache.updateQuery({ query: SCORE_SCREEN_QUERY }, (stored) => {
        if (!stored?.user) return undefined;
        const edges = [{ node: score }, ...(stored.user.wellbeingTrackerScores?.edges ?? [])];
        return { ...stored, user: { ...stored.user, wellbeingTrackerScores: { edges } } };
      });
      return { score, completedQuestionnaire };
    },
    find(now, { completedQuestionnaire }, before) {
      const [score] = getNew(now, before);
      return score && { score, completedQuestionnaire };
    },
    onRecorded({ score }, { sessionId }) {
      onRecorded();
      if (score?.categories) {
        void multiDestinationLogger({
          eventName: Events.IndexSubmitted,
          properties: getBandsByCategory(score.categories),
        });
      }
      track('index-completed', { sessionId });
    },
  });
