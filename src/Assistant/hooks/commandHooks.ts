import { type NavigationProp, useNavigation } from '@react-navigation/native';
import { useEffect, useRef } from 'react';

import type { AssistantParamList } from '../routes';

interface Onboarding {
  shouldInitiateOnboardingConversation: boolean;
  submitOnboardingCommandMessage: () => Promise<void>;
}

/** Starts the onboarding conversation if the user opened the chat from the AI coach's invitation on the Home tab. */
export const useInitiateOnboardingConversation = ({
  shouldInitiateOnboardingConversation,
  submitOnboardingCommandMessage,
}: Onboarding) => {
  const { setParams } = useNavigation<NavigationProp<AssistantParamList, 'AssistantChat'>>();

  useEffect(() => {
    if (!shouldInitiateOnboardingConversation) return;
    void submitOnboardingCommandMessage();
    // Without this reset, the effect would start a second onboarding conversation when the user returns to the chat.
    setParams({ navigatedFromWelcomeCTA: undefined });
  }, [shouldInitiateOnboardingConversation, submitOnboardingCommandMessage, setParams]);
};

interface FollowUp {
  shouldSubmitFollowUpMessage: boolean;
  submitFollowUpMessage: () => Promise<void>;
}

/** Asks the AI coach for a follow-up message, at most once each time the chat mounts. */
export const useConversationFollowUp = ({ shouldSubmitFollowUpMessage, submitFollowUpMessage }: FollowUp) => {
  const wasSubmitted = useRef(false);

  useEffect(() => {
    if (!shouldSubmitFollowUpMessage || wasSubmitted.current) return;
    wasSubmitted.current = true;
    void submitFollowUpMessage();
  }, [shouldSubmitFollowUpMessage, submitFollowUpMessage]);
};
