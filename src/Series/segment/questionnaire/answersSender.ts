import { logException } from '@/app/logging';
import { getSentAtTimestamp } from '@/app/tracking/serverside';
import { i18n } from '@/localisation';
import { logGraphQLErrorExceptExcluded } from '@/Services';
import { client, createIdempotentChangeSender } from '@/state';
import { throwUnlessSuccessful } from '@/state/errors';

import { removeNulls } from '../../data/serviceLists';
import { SERIES_QUESTIONNAIRE_ANSWERS_QUERY } from '../../review/documents';
import {
  RECORD_COURSE_IMPACT_QUESTIONNAIRE_MUTATION,
  RECORD_SERIES_QUESTIONNAIRE_RESPONSES_MUTATION,
} from './documents';

export interface RatingAnswer {
  seriesQuestionId: string;
  /** The chosen position on the rating scale, starting at 0. */
  answer: number;
}

/** Answer to a question about the effect that the course had on the user. */
export interface CourseImpactAnswer {
  questionId: string;
  responseId: string;
}

export interface QuestionnaireAnswers {
  seriesId: string;
  slug: string;
  isInitialQuestionnaire: boolean;
  ratings: readonly RatingAnswer[];
  impactAnswers: readonly CourseImpactAnswer[];
  impactVersion: string;
}

const sendImpactAnswers = ({ seriesId, impactAnswers, impactVersion }: QuestionnaireAnswers) =>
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

/** Sends the answers of a questionnaire. Newer ratings replace the user's earlier ones. */
export const answersSender = createIdempotentChangeSender({
  fetchCurrentValue: async ({ seriesId, slug }: QuestionnaireAnswers, context) => {
    const { data } = await client.query({
      query: SERIES_QUESTIONNAIRE_ANSWERS_QUERY,
      variables: { seriesId, slug },
      fetchPolicy: 'no-cache',
      context,
    });
    return removeNulls(data?.seriesQuestionnaireAnswers?.edges);
  },
  send: async ({ seriesId, isInitialQuestionnaire, ratings }, context) => {
    const { data } = await client.mutate({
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
    });
    return throwUnlessSuccessful(data?.recordSeriesQuestionnaireResponses?.success);
  },
  findResult: (now, { isInitialQuestionnaire, ratings }) =>
    ratings.every(({ seriesQuestionId, answer }) => {
      const recorded = now.find(({ relatedQuestion }) => relatedQuestion?.id === seriesQuestionId)?.node;
      const { beforeSeriesCompletionAnswer: before, afterSeriesCompletionAnswer: after } = recorded ?? {};
      // In the server's response, the lowest rating is 1. In `ratings`, it is 0.
      return (isInitialQuestionnaire ? before : after) === answer + 1;
    }) || undefined,
  getId: ({ seriesId, isInitialQuestionnaire }) => `${seriesId} ${isInitialQuestionnaire}`,
  // Equal answers from a reopened questionnaire count as a new input, which replaces the pending submission. If they
  // counted as the same input, both submissions would succeed, and each would complete the segment.
  isSameInput: (answers, earlier) => answers === earlier,
  onSuccess(_isRecorded, answers) {
    // The user can finish the course even if the impact answers are lost, so the app doesn't wait for this request.
    if (answers.impactAnswers.length > 0) sendImpactAnswers(answers).catch(logException);
  },
  getErrorText: () => i18n.t('courses:segment.questionnaire.outro.submission_error'),
  logError: logGraphQLErrorExceptExcluded,
});
