import { getProfileSummary } from './getProfileSummary';

const answer = (id: string, text: string) => ({
  id,
  answer: text,
  profileQuestion: { id, question: null, translationKey: null },
});

test.each([
  ['a therapist’s answer to question 5', 'therapist', ['1', 'question-5', 'question-6'], 'question-5'],
  ['a therapist’s answer to question 5, whose id has no prefix', 'therapist', ['question-55', '5'], '5'],
  ['a coach’s answer to question 1', 'coach', ['question-', 'question-1'], 'question-1'],
  ['missing if a coach hasn’t answered question 1', 'coach', ['question-2'], null],
  ['missing for an unknown type of practitioner', 'operations', ['question-1'], null],
])('the summary of a practitioner’s profile is %s', (_name, type, ids, expected) => {
  const profileQuestionResponses = ids.map((id) => answer(id, id));
  const details = { id: 'details', type, profileInformation: null, specialities: null, profileQuestionResponses };
  expect(getProfileSummary(details)).toBe(expected);
});
