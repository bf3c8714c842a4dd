import { Events, multiDestinationLogger } from '@/app/tracking/multiDestinationLogger';
import { track } from '@/app/tracking/track';

import type { ChatbotKey } from '../__generated__/client/vocabulary';
import type { Conversation, Submission } from '../state/conversation';
import { type MappedMessage, type NewMessage, TEMP_USER_MESSAGE_ID_PREFIX, type UserMessage } from '../state/messages';
import type { ConversationHistory } from './conversationHistory';
import { noFailure, setFailure } from './reply';
import { submitMessage } from './submitMessage';

interface Resubmission {
  message?: MappedMessage;
  skipCommandMessages?: () => void;
}

/** What somebody can do in a view of the conversation. */
export const createConversationActions = (conversation: Conversation, history: ConversationHistory) => {
  const submit = async (submission: Submission) => {
    const refusal = await submitMessage(conversation, submission, () => history.findReply(submission));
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
    const { conversationId } = conversation.read();
    void multiDestinationLogger({
      eventName: Events.AiCoachChatbotMessageSent,
      properties: { source, conversationId },
    });
    await send(message);
  };

  /** Perhaps only its answer was lost: what the service has already isn't sent again. */
  const retryMessage = async ({ id }: MappedMessage, skipCommandMessages?: () => void) => {
    const findFailed = () => conversation.read().messages.find((held) => held.id === id && held.hasFailed);
    if (!(await history.loadUntilSettled(findFailed))) return;
    const message = findFailed();
    if (message?.role === 'user') {
      skipCommandMessages?.();
      await send({ ...message, createdAt: new Date().toISOString(), ...noFailure });
    } else if (message) {
      conversation.change(({ messages }) => ({ messages: setFailure(messages, id, { ...noFailure, isPart: true }) }));
    }
  };

  const retryCommand = async (command: Submission) => {
    const getLastId = () => conversation.read().messages.at(-1)?.id;
    const lastId = getLastId();
    const hasAnswer = () => getLastId() !== lastId;
    const hasLooked = await history.loadUntilSettled(() => (hasAnswer() ? undefined : command));
    if (!hasLooked || conversation.read().failedCommand !== command) return;
    if (hasAnswer()) conversation.change(() => ({ failedCommand: null }));
    else await submit(command);
  };

  /** Sends what waited for the disclosure, once. */
  const sendWaitingMessages = async () => {
    const { waitingMessages, transparencyCheckRequired } = conversation.read();
    if (waitingMessages.length === 0 || transparencyCheckRequired) return;
    conversation.changeSoon(() => ({ waitingMessages: [] }));
    await Promise.all(
      waitingMessages.map(({ message, source, chatModelId }) => addMessage(message, source, chatModelId)),
    );
  };

  return {
    addMessage,
    async addMessageWithTransparencyCheck(message: NewMessage, source: string, chatModelId?: ChatbotKey) {
      if (conversation.read().transparencyCheckRequired) {
        conversation.change(({ waitingMessages }) => ({
          waitingMessages: [...waitingMessages, { message, source, chatModelId }],
        }));
      } else {
        await addMessage(message, source, chatModelId);
      }
    },
    /** Who came to be welcomed gets the welcome in place of an answer. */
    async handleAcknowledgeTransparencyCheck(navigatedFromWelcomeCTA = false) {
      conversation.change(({ waitingMessages }) => ({
        transparencyCheckRequired: false,
        waitingMessages: navigatedFromWelcomeCTA ? [] : waitingMessages,
      }));
      await sendWaitingMessages();
    },
    /** Somebody who wrote before their first page came may have acknowledged the disclosure long ago. */
    async loadNewest(amount: number) {
      if (await history.load(undefined, amount)) await sendWaitingMessages();
    },
    async retryLoadingHistory() {
      if (await history.retry()) await sendWaitingMessages();
    },
    /** Tries the end of the conversation again, or an earlier message that failed. */
    async resubmitMessages({ message, skipCommandMessages }: Resubmission = {}) {
      const { messages, failedCommand } = conversation.read();
      const tried = message ?? messages.at(-1);
      if (tried?.hasFailed) await retryMessage(tried, skipCommandMessages);
      else if (failedCommand) await retryCommand(failedCommand);
    },
    submitFollowUpMessage() {
      const { conversationId } = conversation.read();
      track('ai-coach-chatbot-followup-message-sent', { source: 'ai-coach-chatbot-ui', conversationId });
      return submit({ message: { type: 'command', subtype: 'follow_up' } });
    },
    submitOnboardingCommandMessage: () =>
      submit({ message: { type: 'command', subtype: 'onboarding' }, chatModelId: 'onboarding' }),
  };
};
