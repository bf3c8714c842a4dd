import type { ResultOf } from 'gql.tada';

import type { WELLBEING_QUESTIONNAIRE_QUERY } from './documents';

type Questionnaire = ResultOf<typeof WELLBEING_QUESTIONNAIRE_QUERY>['getIndexQuestionnaireQuestions'];

export interface Question {
  id: string;
  preQuestionText: string;
  questionText: string;
  minimum: string;
  maximum: string;
  responseOptions: readonly { id: string; responseLabel: string | null }[];
}

/** Skips questions without answer options, because the user couldn't continue after them. */
export const readQuestionnaireQuestions = (questionnaire: Questionnaire | undefined) =>
  (questionnaire?.questions ?? []).flatMap((question): Question | [] => {
    const responseOptions = (question?.scale?.responseOptions ?? []).filter((option) => option !== null);
    if (!question || responseOptions.length === 0) return [];
    const { id, preQuestionText, questionText, scale } = question;
    return {
      id,
      preQuestionText: preQuestionText ?? '',
      questionText: questionText ?? '',
      minimum: scale?.minimum ?? '',
      maximum: scale?.maximum ?? '',
      responseOptions,
    };
  });
