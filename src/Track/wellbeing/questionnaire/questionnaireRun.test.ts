import { endLoginSession } from '@/state/session';

import { getCurrentQuestionnaireRun } from './questionnaireRun';

test('keeps the user’s progress in the wellbeing questionnaire until the next day', () => {
  const run = getCurrentQuestionnaireRun();
  expect(getCurrentQuestionnaireRun()).toBe(run);
  const tomorrow = Date.now() + 24 * 60 * 60 * 1000;
  jest.spyOn(Date, 'now').mockReturnValue(tomorrow);
  const next = getCurrentQuestionnaireRun();
  expect(next).not.toBe(run);
  expect(getCurrentQuestionnaireRun()).toBe(next);
  endLoginSession();
  expect(getCurrentQuestionnaireRun()).not.toBe(next);
});
