import { useQuery } from '@apollo/client/react';

import { INDEX_RETAKE_FREQUENCY_QUERY } from './documents';

const DEFAULT_MINIMUM_DAYS_BETWEEN_QUESTIONNAIRES = 14;

/** Returns the number of days after which the user can retake the wellbeing questionnaire. */
export const useGetWellbeingTrackerRetakeFrequency = () => {
  const { data } = useQuery(INDEX_RETAKE_FREQUENCY_QUERY, { fetchPolicy: 'cache-first' });
  return {
    // Uses `||` instead of `??`, because 0 from the server also stands for the default.
    wellbeingTrackerRetakeFrequency:
      data?.getIndexRetakeFrequency?.indexFrequency || DEFAULT_MINIMUM_DAYS_BETWEEN_QUESTIONNAIRES,
  };
};
