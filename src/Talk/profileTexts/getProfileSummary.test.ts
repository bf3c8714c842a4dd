import { getProfileSummary } from './getProfileSummary';

const answer = (id: string, text: string) => ({
  id,
  answer: text,
  profileQuestion: { id, question: null, translationKey: null },
});

test.each([
  ['therapist', ['1', 'question-5', 'question-6'], 'question-5'],
  ['therapist', ['question-55', '5'], '5'],
  ['coach', ['question-', 'question-1'], 'question-1'],
  ['coach', ['question-2'], null],
  ['operations', ['question-1'], null],
])('chooses which answer summarises a practitioner’s profile (%s with answers to %j): %s', (type, ids, expected) => {
  const profileQuestionResponses = ids.map((id) => answer(id, id));
  const details = { id: 'details', type, profileInformation: null, specialities: null, profileQuestionResponses };
  expect(getProfileSummary(details)).toBe(expected);
});
