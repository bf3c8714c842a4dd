import { useAppState } from '@/app/useAppState';
import { useConversationHistory, useRetryOnFocus } from '@/Assistant';

/** What couldn't be loaded is asked for again with each look at Home, and whenever the app comes back. */
export const useCoachConversation = () => {
  const conversation = useConversationHistory();
  useRetryOnFocus(conversation);
  useAppState({
    onForeground: () => conversation.hadErrorLoadingHistory && void conversation.retryLoadingHistory(),
  });

  return conversation;
};
