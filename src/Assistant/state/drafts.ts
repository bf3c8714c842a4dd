import { createDrafts } from '@/state/drafts';

/** What somebody writes to the coach, by where. The field may go meanwhile: Home does so with the connection. */
export const getDrafts = createDrafts(() => new Map<string, string>());

/** Where one writes in the chat itself, as analytics know it. */
export const CHAT_SOURCE = 'conversation-chat-input';

/** For what the field has given away and the service hasn't taken. */
export const putBack = (texts: readonly string[]) => {
  const drafts = getDrafts();
  drafts.set(CHAT_SOURCE, [...texts, drafts.get(CHAT_SOURCE)].filter(Boolean).join('\n'));
};
