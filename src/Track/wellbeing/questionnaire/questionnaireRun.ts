import { isSameDay } from 'date-fns/isSameDay';

import { getSession } from '@/state/session';

import type { Response } from './routes';
import { createQuestionnaireRecorder } from './submitQuestionnaire';

interface Progress {
  version: string | null;
  position: number;
  responses: readonly Response[];
}

const beginning: Progress = { version: null, position: 0, responses: [] };

/** Goes on when the questionnaire is opened again the same day, until the answers are recorded. */
const beginRun = () => {
  let progress = beginning;
  const end = () => {
    if (current === run) current = undefined;
  };
  const run = {
    begunAt: Date.now(),
    record: createQuestionnaireRecorder(end),
    /** Begins anew when the service has other questions by now. */
    getProgress: (version: string | null) => (progress.version === version ? progress : beginning),
    leave: (reached: Progress) => void (progress = reached),
  };
  getSession().addEventListener('abort', end);
  return run;
};

export type QuestionnaireRun = ReturnType<typeof beginRun>;

let current: QuestionnaireRun | undefined;

export const openRun = () => {
  if (!current || !isSameDay(current.begunAt, Date.now())) current = beginRun();
  return current;
};
