import { isSameDay } from 'date-fns/isSameDay';

import { createDraft } from '@/state/drafts';

import type { QuestionAnswer } from './routes';

interface QuestionnaireProgress {
  version: string | null;
  position: number;
  responses: readonly QuestionAnswer[];
  /** As a timestamp in milliseconds. */
  savedAt: number;
}

const initialProgress: QuestionnaireProgress = { version: null, position: 0, responses: [], savedAt: 0 };

export const questionnaireDraft = createDraft('wellbeingQuestionnaire', initialProgress);

/**
 * Returns the user's saved progress. On the next day, and with a new version of the questionnaire, the user starts
 * again at the first question.
 */
export const readQuestionnaireProgress = (version: string | null) => {
  const progress = questionnaireDraft.read();
  return progress.version === version && isSameDay(progress.savedAt, Date.now()) ? progress : initialProgress;
};
