export type { AdviceCardItem } from './__generated__/client/models';
export { AdviceCardType, ChatbotKey } from './__generated__/client/vocabulary';
export { useConversationHistory } from './hooks/useConversationHistory';
export { type NewMessage, OnboardingStatus } from './state/messages';
export { getChatApiHeaders } from './utils/getChatApiHeaders';
