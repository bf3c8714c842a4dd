import { getSignedInPerson } from '../core/sessionFeature';
import type { BackendFeature } from '../feature';
import { getCourse } from './catalogueFeature';
import type { ImpactQuestionnaire, RatingQuestion } from './courses/course';

declare module '../../content/people' {
  interface Person {
    /** The user's answers before and after a course, from 1 to 6, by question id. */
    courseAnswers?: Record<string, { before: number | null; after: number | null }>;
  }
}

interface Ratings {
  seriesId: string;
  isInitialQuestionnaire: boolean;
  /** The app sends answers from 0 to 5. The back end stores them as 1 to 6. */
  responses: { seriesQuestionId: string; answer: number }[];
}

interface Impact {
  courseId: string;
  version: string;
  responses: { questionId: string; responseId: string }[];
}

type ImpactQuestion = ImpactQuestionnaire['questions'][number];

const createResult = (success: boolean) => ({ code: success ? 'SUCCESS' : 'INVALID_RESPONSES', success });

export const courseQuestionnairesFeature: BackendFeature = {
  people: {
    'person-maya': {
      courseAnswers: {
        'question-the-hour-before-bed-1': { before: 2, after: 5 },
        'question-the-hour-before-bed-2': { before: 3, after: 4 },
        'question-the-hour-before-bed-3': { before: 4, after: 4 },
        'question-an-appointment-with-worry-1': { before: 2, after: null },
        'question-an-appointment-with-worry-2': { before: 1, after: null },
        'question-an-appointment-with-worry-3': { before: 3, after: null },
        'question-an-appointment-with-worry-4': { before: 4, after: null },
      },
    },
  },
  main: {
    Mutation: {
      /** Stores no answers, because no query returns them. Tests can read the answers in the recorded request. */
      recordCourseImpactQuestionnaireResponses(_root, { input }: { input: Impact }, request) {
        getSignedInPerson(request);
        const { impactQuestionnaire } = getCourse(request.world, input.courseId);
        const options = impactQuestionnaire?.questions.flatMap((question) =>
          question.options.map((option) => `${question.id} ${option.id}`),
        );
        const areKnown = input.responses.every((response) =>
          options?.includes(`${response.questionId} ${response.responseId}`),
        );
        return createResult(areKnown && input.version === impactQuestionnaire?.version);
      },
      recordSeriesQuestionnaireResponses(_root, { input }: { input: Ratings }, request) {
        const person = getSignedInPerson(request);
        const { questions } = getCourse(request.world, input.seriesId);
        const areValid = input.responses.every(
          ({ seriesQuestionId, answer }) =>
            questions.some(({ id }) => id === seriesQuestionId) && answer >= 0 && answer <= 5,
        );
        if (!areValid) return createResult(false);
        const time = input.isInitialQuestionnaire ? 'before' : 'after';
        const answers = { ...person.courseAnswers };
        for (const { seriesQuestionId: id, answer } of input.responses) {
          answers[id] = { before: null, after: null, ...answers[id], [time]: answer + 1 };
        }
        person.courseAnswers = answers;
        return createResult(true);
      },
    },
    Query: {
      seriesQuestionnaireAnswers(_root, { seriesId }: { seriesId: string }, request) {
        const { courseAnswers = {} } = getSignedInPerson(request);
        const { questions } = getCourse(request.world, seriesId);
        return {
          edges: questions.map((question) => ({
            node: {
              id: `answer-${question.id}`,
              beforeSeriesCompletionAnswer: courseAnswers[question.id]?.before ?? null,
              afterSeriesCompletionAnswer: courseAnswers[question.id]?.after ?? null,
            },
            relatedQuestion: question,
          })),
        };
      },
    },
    FixedResponseQuestion: {
      responseOptions: ({ options }: ImpactQuestion) => options,
      uiType: () => 'RADIO',
    },
    ImpactQuestionnaire: {
      questions: ({ questions }: ImpactQuestionnaire) =>
        questions.map((question) => ({ __typename: 'FixedResponseQuestion', ...question })),
    },
    SeriesQuestion: {
      questionText: ({ text }: RatingQuestion) => text,
      scale: ({ id, ends: [minimumValue, maximumValue] }: RatingQuestion) => ({
        id: `scale-${id}`,
        minimumValue,
        maximumValue,
      }),
    },
  },
};
