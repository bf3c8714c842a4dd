import { createUserDraftsGetter } from '@/state/drafts';

/**
 * Unsent text of each chat input. Stored outside the components, because the chat input on the Home tab unmounts when
 * the device goes offline.
 */
export const getChatDrafts = createUserDraftsGetter(() => new Map<string, string>());

/** Identifies the text field of the chat screen, in analytics and in the drafts. */
export const CHAT_INPUT_ANALYTICS_SOURCE = 'conversation-chat-input';

/** Puts unsent texts at the beginning of the draft on the chat screen. */
export const prependToChatDraft = (texts: readonly string[]) => {
  const drafts = getChatDrafts();
  drafts.set(
    CHAT_INPUT_ANALYTICS_SOURCE,
    [...texts, drafts.get(CHAT_INPUT_ANALYTICS_SOURCE)].filter(Boolean).join('\n'),
  );
};
