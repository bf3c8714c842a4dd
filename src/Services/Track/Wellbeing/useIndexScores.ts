import { useQuery } from '@apollo/client/react';

import { withIndexScoresQuery } from './documents';

/** When the wellbeing questionnaire was last taken. */
export const useIndexScores = () => {
  const { data, loading, refetch } = useQuery(withIndexScoresQuery);
  // The newest comes first. The service's list may hold gaps.
  return { latestIndexScore: data?.indexScores?.find((score) => score !== null), loading, refetchScores: refetch };
};
