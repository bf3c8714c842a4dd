import { logException } from '@/app/logging';
import { getSentAtTimestamp } from '@/app/tracking/serverside';
import { logGraphQLErrorExceptExcluded } from '@/Services';
import { client } from '@/state';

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
  isInitialQuestionnaire: boolean;
  ratings: readonly RatingAnswer[];
  impactAnswers: readonly ImpactAnswer[];
  impactVersion: string;
}

/** Says whether the service has the ratings. Without the impact answers the course can end too. */
export const submitAnswers = async ({
  seriesId,
  isInitialQuestionnaire,
  ratings,
  impactAnswers,
  impactVersion,
}: Answers) => {
  const recorded = await client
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
    })
    .catch(logGraphQLErrorExceptExcluded);

  if (impactAnswers.length > 0) {
    await client
      .mutate({
        mutation: RECORD_COURSE_IMPACT_QUESTIONNAIRE_MUTATION,
        variables: {
          input: {
            responses: [...impactAnswers],
            courseId: seriesId,
            version: impactVersion,
            clientSentAtUtcTimestamp: getSentAtTimestamp(),
          },
        },
      })
      .catch(logException);
  }
  return recorded?.data?.recordSeriesQuestionnaireResponses?.success === true;
};
