import { logException } from '@/app/logging';
import { getSentAtTimestamp } from '@/app/tracking/serverside';
import { logGraphQLErrorExceptExcluded } from '@/Services';
import { client, createSender } from '@/state';
import { RefusedError } from '@/state/errors';

import { withoutGaps } from '../../data/serviceLists';
import { SERIES_QUESTIONNAIRE_ANSWERS_QUERY } from '../../review/documents';
import {
  RECORD_COURSE_IMPACT_QUESTIONNAIRE_MUTATION,
  RECORD_SERIES_QUESTIONNAIRE_RESPONSES_MUTATION,
} from './documents';

export interface RatingAnswer {
  seriesQuestionId: string;
  /** The place on the scale, from 0. */
  answer: number;
}

export interface ImpactAnswer {
  questionId: string;
  responseId: string;
}

export interface Answers {
  seriesId: string;
  slug: string;
  isInitialQuestionnaire: boolean;
  ratings: readonly RatingAnswer[];
  impactAnswers: readonly ImpactAnswer[];
  impactVersion: string;
}

const createRatingsSender = () =>
  createSender({
    look: async ({ seriesId, slug }: Answers) => {
      const { data } = await client.query({
        query: SERIES_QUESTIONNAIRE_ANSWERS_QUERY,
        variables: { seriesId, slug },
        fetchPolicy: 'no-cache',
      });
      return withoutGaps(data?.seriesQuestionnaireAnswers?.edges);
    },
    send: async ({ seriesId, isInitialQuestionnaire, ratings }, context) => {
      const { data } = await client
        .mutate({
          mutation: RECORD_SERIES_QUESTIONNAIRE_RESPONSES_MUTATION,
          variables: {
            input: {
              responses: [...ratings],
              isInitialQuestionnaire,
              seriesId,
              clientSentAtUtcTimestamp: getSentAtTimestamp(),
            },
          },
          context,
        })
        .catch((error: unknown) => {
          logGraphQLErrorExceptExcluded(error);
          throw error;
        });
      if (!data?.recordSeriesQuestionnaireResponses?.success)
        throw new RefusedError('The service has refused the answers.');
      return true;
    },
    find: (now, _before, { isInitialQuestionnaire, ratings }) =>
      ratings.every(({ seriesQuestionId, answer }) => {
        const recorded = now.find(({ relatedQuestion }) => relatedQuestion?.id === seriesQuestionId)?.node;
        const { beforeSeriesCompletionAnswer: before, afterSeriesCompletionAnswer: after } = recorded ?? {};
        // The service counts the places from 1 when it tells them.
        return (isInitialQuestionnaire ? before : after) === answer + 1;
      }) || undefined,
  });

const sendImpactAnswers = ({ seriesId, impactAnswers, impactVersion }: Answers) =>
  client.mutate({
    mutation: RECORD_COURSE_IMPACT_QUESTIONNAIRE_MUTATION,
    variables: {
      input: {
        responses: [...impactAnswers],
        courseId: seriesId,
        version: impactVersion,
        clientSentAtUtcTimestamp: getSentAtTimestamp(),
      },
    },
  });

/** One for each run through the questions. It says whether the service has the ratings, and hands in nothing twice. */
export const createSubmission = () => {
  const sendRatings = createRatingsSender();
  let isDone = false;

  return async (answers: Answers) => {
    if (isDone) return true;
    isDone = await sendRatings(answers).catch(() => false);
    // Without them the course can end too.
    if (isDone && answers.impactAnswers.length > 0) await sendImpactAnswers(answers).catch(logException);
    return isDone;
  };
};
