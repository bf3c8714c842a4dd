import { ChatbotKey, OnboardingStatus } from '@/Assistant';

type StatusKey = 'not_started' | 'in_progress' | 'skipped' | 'completed';

const statusKeys: Partial<Record<string, StatusKey>> = {
  [OnboardingStatus.InProgress]: 'in_progress',
  [OnboardingStatus.Skipped]: 'skipped',
  [OnboardingStatus.Completed]: 'completed',
};

/** Invites to the coach's welcome, or to go on once somebody has been through it or didn't want it. */
export const describeWelcome = (onboardingStatus: string, messages: readonly { createdAt: string }[]) => {
  const lastMessage = messages.at(-1);
  const isContinue =
    onboardingStatus === OnboardingStatus.Skipped ||
    (onboardingStatus === OnboardingStatus.Completed && lastMessage !== undefined);

  return {
    statusKey: statusKeys[onboardingStatus] ?? 'not_started',
    /** When the conversation that can be continued ended. */
    lastMessageAt: isContinue ? lastMessage?.createdAt : undefined,
    chatParams: {
      modelId: isContinue ? ChatbotKey.default : ChatbotKey.onboarding,
      navigatedFromWelcomeCTA: !isContinue,
      skipFollowUp: !isContinue,
    },
  };
};
