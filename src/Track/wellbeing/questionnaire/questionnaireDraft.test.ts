import { questionnaireDraft, readQuestionnaireProgress } from './questionnaireDraft';

const DAY_MS = 24 * 60 * 60 * 1000;

test.each([
  ['on the same day', 0, '1', 3],
  ['on the next day', DAY_MS, '1', 0],
  ['after the questions have changed', 0, '2', 0],
])(
  'resumes the wellbeing questionnaire only on the same day and with the same questions: %s',
  (_when, ageMs, version, position) => {
    questionnaireDraft.write({ version: '1', position: 3, responses: [], savedAt: Date.now() - ageMs });
    expect(readQuestionnaireProgress(version).position).toBe(position);
  },
);
