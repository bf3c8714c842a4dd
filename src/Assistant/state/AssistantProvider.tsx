import { createContext, type PropsWithChildren, useContext, useEffect, useState, useSyncExternalStore } from 'react';

import { setCurrentConversation } from '../core';
import { createConversationStore } from './conversation';

const AssistantContext = createContext(createConversationStore());

/** Provides the conversation with the AI coach and keeps it for as long as the app runs. */
export const AssistantProvider = ({ children }: PropsWithChildren) => {
  const [conversation] = useState(createConversationStore);

  useEffect(() => setCurrentConversation(conversation), [conversation]);

  return <AssistantContext value={conversation}>{children}</AssistantContext>;
};

export const useAssistant = () => useContext(AssistantContext);

export const useConversationState = () => {
  const { renderedState } = useAssistant();
  return useSyncExternalStore(renderedState.watch, renderedState.read);
};
