import { Events, multiDestinationLogger } from '@/app/tracking/multiDestinationLogger';
import { track } from '@/app/tracking/track';

import type { ChatbotKey } from '../__generated__/client/vocabulary';
import type { Conversation, Submission } from '../state/conversation';
import { type MappedMessage, type NewMessage, TEMP_USER_MESSAGE_ID_PREFIX, type UserMessage } from '../state/messages';
import type { ConversationHistory } from './conversationHistory';
import { setFailed } from './reply';
import { submitMessage } from './submitMessage';

interface Resubmission {
  message?: MappedMessage;
  skipCommandMessages?: () => void;
}

/** What somebody can do in a view of the conversation. */
export const createConversationActions = (conversation: Conversation, history: ConversationHistory) => {
  const submit = async (submission: Submission) => {
    const refusal = await submitMessage(conversation, submission, history.read().conversationId);
    if (refusal) history.refuse(refusal);
  };

  /** The message goes to the end, where its answer will come. */
  const send = async (message: UserMessage) => {
    conversation.changeSoon(({ messages }) => ({
      messages: [...messages.filter(({ id }) => id !== message.id), message],
    }));
    await submit({ message, chatModelId: message.chatModelId });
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
    await send(message);
  };

  /** Perhaps only its answer was lost: what the service has already isn't sent again. */
  const retryMessage = async ({ id }: MappedMessage, skipCommandMessages?: () => void) => {
    if (!(await history.load())) return;
    const message = conversation.read().messages.find((held) => held.id === id);
    if (!message?.hasFailed) return;
    if (message.role === 'user') {
      skipCommandMessages?.();
      await send({ ...message, createdAt: new Date().toISOString(), hasFailed: undefined });
    } else {
      // There is no more of it.
      conversation.change(({ messages }) => ({ messages: setFailed(messages, id, undefined) }));
    }
  };

  const retryCommand = async (command: Submission) => {
    const getLastId = () => conversation.read().messages.at(-1)?.id;
    const lastId = getLastId();
    if (!(await history.load()) || conversation.read().failedCommand !== command) return;
    if (getLastId() === lastId) await submit(command);
    else conversation.change(() => ({ failedCommand: null }));
  };

  /** Sends what waited for the disclosure, once. */
  const sendInitialMessage = async () => {
    const { initialMessageRequest, transparencyCheckRequired } = conversation.read();
    if (!initialMessageRequest || transparencyCheckRequired) return;
    conversation.changeSoon(() => ({ initialMessageRequest: null }));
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
    async retryLoadingHistory() {
      if (await history.retry()) await sendInitialMessage();
    },
    /** Tries the end of the conversation again, or an earlier message that failed. */
    async resubmitMessages({ message, skipCommandMessages }: Resubmission = {}) {
      const { messages, failedCommand } = conversation.read();
      const tried = message ?? messages.at(-1);
      if (tried?.hasFailed) await retryMessage(tried, skipCommandMessages);
      else if (failedCommand) await retryCommand(failedCommand);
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
