import { PROFILE_SUMMARY_IDS } from '../gateway/professions';
import type { Practitioner } from '../gateway/records';

/** Reads the number from a gateway id, which may have a prefix: 5 for "question-5". */
const parseBeGatewayId = (id: string) => parseInt(id.split('-')[1] ?? id, 10);

const isSummarised = (type: string): type is keyof typeof PROFILE_SUMMARY_IDS =>
  Object.hasOwn(PROFILE_SUMMARY_IDS, type);

/** Returns the answer that is shown as a summary of the practitioner's profile. */
export const getProfileSummary = ({ type, profileQuestionResponses }: NonNullable<Practitioner['details']>) => {
  if (!type || !isSummarised(type)) return null;
  const summary = profileQuestionResponses?.find(
    (response) =>
      response?.profileQuestion && parseBeGatewayId(response.profileQuestion.id) === PROFILE_SUMMARY_IDS[type],
  );
  return summary?.answer ?? null;
};
