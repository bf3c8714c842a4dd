import { useIsFocused } from '@react-navigation/native';
import { useEffect, useEffectEvent } from 'react';

import type { useConversationHistory } from './useConversationHistory';

type CoachConversation = ReturnType<typeof useConversationHistory>;

/**
 * Reloads the message history after an error when the user returns to the screen. The screen stays mounted, so it
 * doesn't reload by itself.
 */
export const useRetryHistoryOnFocus = ({
  hadErrorLoadingHistory,
  retryLoadingHistory,
}: Pick<CoachConversation, 'hadErrorLoadingHistory' | 'retryLoadingHistory'>) => {
  const isFocused = useIsFocused();
  const retry = useEffectEvent(() => {
    if (hadErrorLoadingHistory) void retryLoadingHistory();
  });

  useEffect(() => {
    if (isFocused) retry();
  }, [isFocused]);
};
