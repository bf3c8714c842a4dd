import { Events, multiDestinationLogger } from '@/app/tracking/multiDestinationLogger';
import { track } from '@/app/tracking/track';

import type { ChatbotKey } from '../__generated__/client/vocabulary';
import type { Conversation, Submission } from '../state/conversation';
import { isCommandMessage, type NewMessage, TEMP_USER_MESSAGE_ID_PREFIX, type UserMessage } from '../state/messages';
import type { ConversationHistory } from './conversationHistory';
import { submitMessage } from './submitMessage';

/** What somebody can do in a view of the conversation. */
export const createConversationActions = (conversation: Conversation, history: ConversationHistory) => {
  const submit = async (submission: Submission) => {
    const refusal = await submitMessage(conversation, submission, history.read().conversationId);
    if (refusal) history.refuse(refusal);
  };

  const addMessage = async (newMessage: NewMessage, source: string, chatModelId?: ChatbotKey) => {
    const id = `${TEMP_USER_MESSAGE_ID_PREFIX}${newMessage.id}`;
    const message: UserMessage = { ...newMessage, id, role: 'user', ...(chatModelId && { chatModelId }) };
    if (conversation.read().messages.some((held) => held.id === id)) return;
    const { conversationId } = history.read();
    void multiDestinationLogger({
      eventName: Events.AiCoachChatbotMessageSent,
      properties: { source, conversationId },
    });
    conversation.change(({ messages }) => ({ messages: [...messages, message] }));
    await submit({ message, chatModelId });
  };

  /** Sends what waited for the disclosure, once. */
  const sendInitialMessage = async () => {
    const { initialMessageRequest, transparencyCheckRequired } = conversation.read();
    if (!initialMessageRequest || transparencyCheckRequired) return;
    conversation.change(() => ({ initialMessageRequest: null }));
    const { message, source, chatModelId } = initialMessageRequest;
    await addMessage(message, source, chatModelId);
  };

  return {
    addMessage,
    async addMessageWithTransparencyCheck(message: NewMessage, source: string, chatModelId?: ChatbotKey) {
      if (conversation.read().transparencyCheckRequired) {
        conversation.change(() => ({ initialMessageRequest: { message, source, chatModelId } }));
      } else {
        await addMessage(message, source, chatModelId);
      }
    },
    /** Who came to be welcomed gets the welcome in place of an answer. */
    async handleAcknowledgeTransparencyCheck(navigatedFromWelcomeCTA = false) {
      conversation.change(({ initialMessageRequest }) => ({
        transparencyCheckRequired: false,
        initialMessageRequest: navigatedFromWelcomeCTA ? null : initialMessageRequest,
      }));
      await sendInitialMessage();
    },
    /** Somebody who wrote before their first page came may have acknowledged the disclosure long ago. */
    async loadNewest(amount: number) {
      if (await history.load(undefined, amount)) await sendInitialMessage();
    },
    /** Perhaps only the answer was lost: what the service has already isn't sent again. */
    async resubmitMessages({ skipCommandMessages }: { skipCommandMessages?: () => void } = {}) {
      const { failedSubmission } = conversation.read();
      if (!failedSubmission || !(await history.load())) return;
      const { messages, failedSubmission: latest } = conversation.read();
      if (latest !== failedSubmission) return;

      const { isAnswered, ...submission } = failedSubmission;
      const { message } = submission;
      const isMissing = isCommandMessage(message) ? !isAnswered : messages.some(({ id }) => id === message.id);
      if (!isMissing) {
        conversation.change(() => ({ failedSubmission: null }));
      } else {
        if (!isCommandMessage(message)) skipCommandMessages?.();
        await submit(submission);
      }
    },
    submitFollowUpMessage() {
      const { conversationId } = history.read();
      track('ai-coach-chatbot-followup-message-sent', { source: 'ai-coach-chatbot-ui', conversationId });
      return submit({ message: { type: 'command', subtype: 'follow_up' } });
    },
    submitOnboardingCommandMessage: () =>
      submit({ message: { type: 'command', subtype: 'onboarding' }, chatModelId: 'onboarding' }),
  };
};
