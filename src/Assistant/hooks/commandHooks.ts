import { type NavigationProp, useNavigation } from '@react-navigation/native';
import { useEffect, useRef } from 'react';

import type { AssistantParamList } from '../routes';

interface Onboarding {
  shouldInitiateOnboardingConversation: boolean;
  submitOnboardingCommandMessage: () => Promise<void>;
}

/** Has the coach welcome whoever came for that. */
export const useInitiateOnboardingConversation = ({
  shouldInitiateOnboardingConversation,
  submitOnboardingCommandMessage,
}: Onboarding) => {
  const { setParams } = useNavigation<NavigationProp<AssistantParamList, 'AssistantChat'>>();

  useEffect(() => {
    if (!shouldInitiateOnboardingConversation) return;
    void submitOnboardingCommandMessage();
    // Coming back to the chat must not begin it again.
    setParams({ navigatedFromWelcomeCTA: undefined });
  }, [shouldInitiateOnboardingConversation, submitOnboardingCommandMessage, setParams]);
};

interface FollowUp {
  shouldSubmitFollowUpMessage: boolean;
  submitFollowUpMessage: () => Promise<void>;
}

/** Has the coach speak first, once for each opening of the view. */
export const useConversationFollowUp = ({ shouldSubmitFollowUpMessage, submitFollowUpMessage }: FollowUp) => {
  const wasSubmitted = useRef(false);

  useEffect(() => {
    if (!shouldSubmitFollowUpMessage || wasSubmitted.current) return;
    wasSubmitted.current = true;
    void submitFollowUpMessage();
  }, [shouldSubmitFollowUpMessage, submitFollowUpMessage]);
};
