import { createContext, type PropsWithChildren, useContext, useEffect, useState, useSyncExternalStore } from 'react';

import { setClearAssistantMessages } from '../core';
import { createConversation } from './conversation';

const AssistantContext = createContext(createConversation());

/** Keeps the conversation as long as the app runs. */
export const AssistantProvider = ({ children }: PropsWithChildren) => {
  const [conversation] = useState(createConversation);

  useEffect(() => setClearAssistantMessages(conversation.forgetPerson), [conversation]);

  return <AssistantContext value={conversation}>{children}</AssistantContext>;
};

export const useAssistant = () => useContext(AssistantContext);

/** The conversation as it stands. */
export const useConversation = () => {
  const { watch, read } = useAssistant();
  return useSyncExternalStore(watch, read);
};
