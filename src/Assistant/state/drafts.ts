import { createDraft } from '@/state/drafts';

/**
 * Unsent text of each chat input. Stored outside the components, because the chat input on the Home tab unmounts when
 * the device goes offline.
 */
const chatDraft = createDraft<Partial<Record<string, string>>>('chat', {});

export const getChatDraft = (chatInputId: string) => chatDraft.read()[chatInputId] ?? '';

export const setChatDraft = (chatInputId: string, text: string) =>
  chatDraft.write({ ...chatDraft.read(), [chatInputId]: text });

/** Identifies the text field of the chat screen, in analytics and in the drafts. */
export const CHAT_INPUT_ANALYTICS_SOURCE = 'conversation-chat-input';

/** Puts unsent texts at the beginning of the draft on the chat screen. */
export const prependToChatDraft = (texts: readonly string[]) =>
  setChatDraft(
    CHAT_INPUT_ANALYTICS_SOURCE,
    [...texts, getChatDraft(CHAT_INPUT_ANALYTICS_SOURCE)].filter(Boolean).join('\n'),
  );
