import { useQuery } from '@apollo/client/react';

import { withIndexScoresQuery } from './documents';

/** Returns the date of the user's latest wellbeing score, but not the score itself. */
export const useLatestScoreDate = () => {
  const { data, loading, refetch } = useQuery(withIndexScoresQuery);
  // The first score is the newest one. The list may contain null.
  return { latestIndexScore: data?.indexScores?.find((score) => score !== null), loading, refetchScores: refetch };
};
