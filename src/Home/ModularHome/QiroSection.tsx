import { memo, useState } from 'react';

import { useAppState } from '@/app/useAppState';
import { ChatbotKey, useConversationHistory, useRetryOnFocus } from '@/Assistant';

import { AdviceCardsView } from './sections/coach/AdviceCardsView';
import { useAdviceCards } from './sections/coach/useAdviceCards';
import { WelcomeConversationView } from './sections/coach/WelcomeConversationView';

// The chat above Home changes the conversation with each word that comes.
const AdviceCards = memo(AdviceCardsView);

/** What couldn't be loaded is asked for again with each look at Home, and whenever the app comes back. */
const useCoachConversation = () => {
  const conversation = useConversationHistory();
  useRetryOnFocus(conversation);
  useAppState({
    onForeground: () => conversation.hadErrorLoadingHistory && void conversation.retryLoadingHistory(),
  });

  return conversation;
};

export interface QiroSectionProps {
  userLoading: boolean;
  userOnboardingStatus: string;
}

/** The ways to the coach. */
export const QiroSection = ({ userLoading, userOnboardingStatus }: QiroSectionProps) => {
  const { messages, addMessageWithTransparencyCheck, isLoadingHistory, hadErrorLoadingHistory, retryLoadingHistory } =
    useCoachConversation();
  const advice = useAdviceCards();
  const [isRetrying, setIsRetrying] = useState(false);
  // A refresh that failed takes nothing away.
  const hasFailed =
    hadErrorLoadingHistory === 'FEATURE_UNAVAILABLE' || (hadErrorLoadingHistory === 'RETRY' && messages.length === 0);

  const retry = async () => {
    setIsRetrying(true);
    await Promise.all([hasFailed && retryLoadingHistory(), advice.hasFailed && advice.refresh()]);
    setIsRetrying(false);
  };
  const onRetry = isRetrying ? undefined : () => void retry();

  return (
    <>
      <WelcomeConversationView
        // A conversation that can't be loaded isn't none.
        isLoading={userLoading || isLoadingHistory || hasFailed}
        messages={messages}
        onRetry={hasFailed ? onRetry : undefined}
        userOnboardingStatus={userOnboardingStatus}
      />
      {/* One error is enough for both. */}
      {!(hasFailed && advice.hasFailed) && (
        <AdviceCards
          addMessageToConversation={addMessageWithTransparencyCheck}
          cards={advice.cards}
          chatModelId={ChatbotKey.default}
          onRetry={advice.hasFailed ? onRetry : undefined}
          onboardingStatus={userOnboardingStatus}
          totalMessages={messages.length}
        />
      )}
    </>
  );
};
