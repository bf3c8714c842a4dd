import { logException } from '@/app/logging';
import { getSentAtTimestamp } from '@/app/tracking/serverside';
import { logGraphQLErrorExceptExcluded } from '@/Services';
import { client, createChangeSender } from '@/state';
import { expectDone } from '@/state/errors';
import type { Form } from '@/state/sending/answerInTime';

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

/** Whoever answers anew replaces what they answered before. */
const submissions = createChangeSender({
  look: async ({ seriesId, slug }: Answers, context) => {
    const { data } = await client.query({
      query: SERIES_QUESTIONNAIRE_ANSWERS_QUERY,
      variables: { seriesId, slug },
      fetchPolicy: 'no-cache',
      context,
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
    return expectDone(data?.recordSeriesQuestionnaireResponses?.success);
  },
  find: (now, { isInitialQuestionnaire, ratings }) =>
    ratings.every(({ seriesQuestionId, answer }) => {
      const recorded = now.find(({ relatedQuestion }) => relatedQuestion?.id === seriesQuestionId)?.node;
      const { beforeSeriesCompletionAnswer: before, afterSeriesCompletionAnswer: after } = recorded ?? {};
      // The service counts the places from 1 when it tells them.
      return (isInitialQuestionnaire ? before : after) === answer + 1;
    }) || undefined,
  getId: ({ seriesId, isInitialQuestionnaire }) => `${seriesId} ${isInitialQuestionnaire}`,
  // Whoever has opened the questions again waits there, although they have given the same answers.
  isSame: (answers, later) => answers === later,
  // Nobody is told, since the segment isn't finished before they hand them in again.
  tellAfterAll: () => undefined,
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

/** One for each run through the questions. It rejects unless the service has the ratings. False where later ones took over. */
export const createSubmission = () => {
  let isRecorded = false;

  return async (answers: Answers, form: Form) => {
    // The segment itself may have failed after them.
    if (isRecorded) return true;
    isRecorded = await submissions.send(answers, form);
    if (!isRecorded) return false;
    // The course can end without these.
    if (answers.impactAnswers.length > 0) sendImpactAnswers(answers).catch(logException);
    return true;
  };
};
