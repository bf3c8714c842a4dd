import { useIsFocused } from '@react-navigation/native';
import { useEffect, useEffectEvent } from 'react';

import type { useConversationHistory } from './useConversationHistory';

type Conversation = ReturnType<typeof useConversationHistory>;

/** A view outlives a visit, and what failed or was refused then may come now. */
export const useRetryOnFocus = ({
  hadErrorLoadingHistory,
  retryLoadingHistory,
}: Pick<Conversation, 'hadErrorLoadingHistory' | 'retryLoadingHistory'>) => {
  const isFocused = useIsFocused();
  const tryAgain = useEffectEvent(() => {
    if (hadErrorLoadingHistory) void retryLoadingHistory();
  });

  useEffect(() => {
    if (isFocused) tryAgain();
  }, [isFocused]);
};
