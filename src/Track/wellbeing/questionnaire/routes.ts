import type { AnalyticsProperties } from '@/platform/contract';

export interface QuestionAnswer {
  questionId: string;
  responseId: string;
}

export interface CompletedQuestionnaire {
  questionnaireVersion: string | null;
  /** One response for each question. */
  responses: readonly QuestionAnswer[];
}

export type QuestionnaireParamList = {
  WellbeingQuestionnaireWalkthrough: undefined;
  WellbeingQuestionnaire: undefined;
  WellbeingQuestionnaireSubmit: {
    completedQuestionnaire: CompletedQuestionnaire;
    /** Identifies one run through the questionnaire. */
    sessionId: string;
    analyticsProps: AnalyticsProperties;
  };
};
