import { memo, useEffect } from 'react';

import { ChatbotKey, useConversationHistory, useRetryOnFocus } from '@/Assistant';

import { AdviceCardsView } from './sections/coach/AdviceCardsView';
import { WelcomeConversationView } from './sections/coach/WelcomeConversationView';

// The chat above Home changes the conversation with each word that comes.
const AdviceCards = memo(AdviceCardsView);

export interface QiroSectionProps {
  userLoading: boolean;
  userOnboardingStatus: string;
  handleErrorState: () => void;
}

/** The ways to the coach. */
export const QiroSection = ({ userLoading, userOnboardingStatus, handleErrorState }: QiroSectionProps) => {
  const conversation = useConversationHistory();
  const { messages, addMessageWithTransparencyCheck, isLoadingHistory, hadErrorLoadingHistory } = conversation;
  useRetryOnFocus(conversation);
  // A refresh that failed takes nothing away.
  const hasFailed =
    hadErrorLoadingHistory === 'FEATURE_UNAVAILABLE' || (hadErrorLoadingHistory === 'RETRY' && messages.length === 0);

  useEffect(() => {
    if (hasFailed) handleErrorState();
  }, [hasFailed, handleErrorState]);

  return (
    <>
      {/* It would take a conversation that can't be loaded for none. */}
      {!hasFailed && (
        <WelcomeConversationView
          isLoading={userLoading || isLoadingHistory}
          messages={messages}
          userOnboardingStatus={userOnboardingStatus}
        />
      )}
      <AdviceCards
        addMessageToConversation={addMessageWithTransparencyCheck}
        chatModelId={ChatbotKey.default}
        handleErrorState={handleErrorState}
        onboardingStatus={userOnboardingStatus}
        totalMessages={messages.length}
      />
    </>
  );
};
