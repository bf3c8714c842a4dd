import { createContext, type PropsWithChildren, useContext, useEffect, useState, useSyncExternalStore } from 'react';

import { registerAssistantConversation } from '../core';
import { createConversationStore } from './conversation';

const AssistantContext = createContext(createConversationStore());

/** Provides the conversation with the AI coach and keeps it for as long as the app runs. */
export const AssistantProvider = ({ children }: PropsWithChildren) => {
  const [conversation] = useState(createConversationStore);

  useEffect(() => registerAssistantConversation(conversation), [conversation]);

  return <AssistantContext value={conversation}>{children}</AssistantContext>;
};

export const useAssistant = () => useContext(AssistantContext);

export const useConversationState = () => {
  const { shown } = useAssistant();
  return useSyncExternalStore(shown.watch, shown.read);
};
