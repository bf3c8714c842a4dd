import { isSameDay } from 'date-fns/isSameDay';

import { inEachSession } from '@/state/session';

import type { Response } from './routes';

interface Progress {
  version: string | null;
  position: number;
  responses: readonly Response[];
}

const beginning: Progress = { version: null, position: 0, responses: [] };

const beginRun = () => {
  let progress = beginning;
  return {
    begunAt: Date.now(),
    /** Begins anew when the service has other questions by now. */
    getProgress: (version: string | null) => (progress.version === version ? progress : beginning),
    leave: (reached: Progress) => void (progress = reached),
  };
};

export type QuestionnaireRun = ReturnType<typeof beginRun>;

const getLatest = inEachSession(() => ({ run: beginRun() }));

/** Goes on when the questionnaire is opened again the same day, until the answers are recorded. */
export const openRun = () => {
  const latest = getLatest();
  if (!isSameDay(latest.run.begunAt, Date.now())) latest.run = beginRun();
  return latest.run;
};

export const endRun = () => {
  getLatest().run = beginRun();
};
