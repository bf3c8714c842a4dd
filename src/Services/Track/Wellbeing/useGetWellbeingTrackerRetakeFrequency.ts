import { useQuery } from '@apollo/client/react';

import { INDEX_RETAKE_FREQUENCY_QUERY } from './documents';

const DEFAULT_MINIMUM_DAYS_BETWEEN_QUESTIONNAIRES = 14;

/** After how many days the wellbeing questionnaire can be taken again. */
export const useGetWellbeingTrackerRetakeFrequency = () => {
  const { data } = useQuery(INDEX_RETAKE_FREQUENCY_QUERY, { fetchPolicy: 'cache-first' });
  return {
    // The service's 0 means the default too.
    wellbeingTrackerRetakeFrequency:
      data?.getIndexRetakeFrequency?.indexFrequency || DEFAULT_MINIMUM_DAYS_BETWEEN_QUESTIONNAIRES,
  };
};
