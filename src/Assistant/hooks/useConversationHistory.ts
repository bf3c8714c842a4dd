import { useEffect, useState, useSyncExternalStore } from 'react';

import { useFirstMoment } from '@/Common/useFirstMoment';

import type { ChatbotKey } from '../__generated__/client/vocabulary';
import { useAssistant, useConversation } from '../state/AssistantProvider';
import type { NewMessage } from '../state/messages';
import { createConversationActions } from './conversationActions';
import { CONVERSATION_CHUNK_SIZE, createConversationHistory } from './conversationHistory';

interface Options {
  /** 0 for a view that only sends, and leaves the loading to the others. */
  initialChunkSize?: number;
  /** Gets the messages that name no model. */
  modelId?: ChatbotKey;
}

/** The conversation with the coach, for any view of it. Each one loads the newest page when it opens. */
export const useConversationHistory = ({ initialChunkSize = CONVERSATION_CHUNK_SIZE, modelId }: Options = {}) => {
  const conversation = useAssistant();
  const [{ history, actions }] = useState(() => {
    const created = createConversationHistory(conversation);
    return { history: created, actions: createConversationActions(conversation, created) };
  });
  const { conversationId, messages, transparencyCheckRequired, waitingMessages, submissions, failedCommand } =
    useConversation();
  const { isLoading, hadError, refusal } = useSyncExternalStore(history.watch, history.read);
  const { loadNewest, ...offered } = actions;

  useEffect(() => {
    if (initialChunkSize > 0) void loadNewest(initialChunkSize);
  }, [loadNewest, initialChunkSize]);

  const addMessage = (message: NewMessage, source: string, chatModelId = modelId) =>
    actions.addMessage(message, source, chatModelId);

  const running = [...submissions.values()];
  const growingIds = running.filter((id) => id !== null);
  const isAddingMessage = running.includes(null) || (waitingMessages.length > 0 && !transparencyCheckRequired);
  return {
    ...offered,
    addMessage,
    conversationId,
    messages,
    transparencyCheckRequired,
    isLoadingHistory: isLoading,
    /** Until the first part of the reply is there. */
    isAddingMessage,
    /** Whoever gets no answer soon may write on. */
    canSubmit: !useFirstMoment(isAddingMessage),
    isStreamingMessage: growingIds.length > 0,
    growingIds,
    hadErrorAddingMessage: failedCommand !== null || Boolean(messages.at(-1)?.hasFailed),
    hadErrorLoadingHistory: refusal ?? (hadError ? 'RETRY' : null),
    loadMoreMessages: history.loadMore,
  };
};
