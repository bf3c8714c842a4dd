import { logException } from '@/app/logging';
import { getSentAtTimestamp } from '@/app/tracking/serverside';
import { logGraphQLErrorExceptExcluded } from '@/Services';
import { client, createSender } from '@/state';
import { isRefused, RefusedError } from '@/state/errors';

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
    find: (now, { isInitialQuestionnaire, ratings }) =>
      ratings.every(({ seriesQuestionId, answer }) => {
        const recorded = now.find(({ relatedQuestion }) => relatedQuestion?.id === seriesQuestionId)?.node;
        const { beforeSeriesCompletionAnswer: before, afterSeriesCompletionAnswer: after } = recorded ?? {};
        // The service counts the places from 1 when it tells them.
        return (isInitialQuestionnaire ? before : after) === answer + 1;
      }) || undefined,
  });

/** They can't be looked up: the request waits as long as the service may take. In milliseconds. */
const IMPACT_PATIENCE = 30_000;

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
    context: { timeout: IMPACT_PATIENCE },
  });

/** One for each run through the questions. It says whether the service has all answers, and repeats only what it lacks. */
export const createSubmission = () => {
  const sendRatings = createRatingsSender();
  let hasRatings = false;
  let hasImpact = false;

  return async (answers: Answers) => {
    hasRatings ||= await sendRatings(answers).catch(() => false);
    if (!hasRatings) return false;
    if (!hasImpact && answers.impactAnswers.length > 0) {
      try {
        await sendImpactAnswers(answers);
      } catch (error) {
        logException(error);
        // Nobody could do anything about a refusal, and the course can end without them.
        if (!isRefused(error)) return false;
      }
    }
    hasImpact = true;
    return true;
  };
};
