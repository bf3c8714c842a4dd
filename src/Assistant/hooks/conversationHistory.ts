import { createStore } from '@/app/createStore';

import type { HistoryPage } from '../__generated__/client/models';
import { conversationMessagesConversationMessagesGet } from '../__generated__/client/operations';
import type { Conversation, Submission } from '../state/conversation';
import type { Failure } from '../state/messages';
import { getChatApiHeaders } from '../utils/getChatApiHeaders';
import { findRefusal, type Refusal, reportFailure } from '../utils/refusals';
import { TimeLimit, withTimeLimit } from '../utils/withTimeLimit';
import { mapHistoryToMessage, mergeNewestPage, mergePage } from './historyPage';
import { withoutSubmission } from './submitMessage';

/** How many messages a page has. */
export const CONVERSATION_CHUNK_SIZE = 20;

/** Before the second look for what may still arrive, in milliseconds. Each later one waits three times as long. */
const FIRST_PAUSE = 2000;

const action = 'fetch-history';

interface HistoryState {
  isLoading: boolean;
  hadError: boolean;
  /** Lasts until the next try. */
  refusal?: Refusal;
  hasPrevious: boolean;
  startCursor?: string;
}

/** An emptied conversation has nothing to load. */
const afterClearing: HistoryState = { isLoading: false, hadError: false, hasPrevious: false };

const fetchPage = (requestParams: { amount: number; before?: string; multi_modal: boolean }, signal: AbortSignal) =>
  withTimeLimit(TimeLimit.answer, signal, async (request) =>
    conversationMessagesConversationMessagesGet(requestParams, { headers: await getChatApiHeaders(), signal: request }),
  );

export const fetchNewestMessages = async (signal: AbortSignal) => {
  const { data } = await fetchPage({ amount: CONVERSATION_CHUNK_SIZE, multi_modal: true }, signal);
  return (data as HistoryPage).items.map(mapHistoryToMessage);
};

/** What one view has loaded. The messages themselves are shared. */
export const createConversationHistory = (conversation: Conversation) => {
  const store = createStore<HistoryState>({ isLoading: true, hadError: false, hasPrevious: true });
  let latest = conversation.begin().signal;
  const read = () => (latest.aborted ? afterClearing : store.read());

  /** Without a cursor the newest page. True when it has come. */
  const load = async (before?: string, amount = CONVERSATION_CHUNK_SIZE): Promise<boolean> => {
    const present = read();
    const { signal, change } = conversation.begin();
    latest = signal;
    store.change(() => ({ ...present, isLoading: true, refusal: undefined }));
    const requestParams = { amount, before, multi_modal: true };
    const extra = { conversationId: conversation.read().conversationId, requestParams };
    try {
      const { status, data } = await fetchPage(requestParams, signal);
      if (signal.aborted) return false;
      const refusal = findRefusal(status, data, action, extra);
      if (refusal) {
        store.change(() => ({ refusal }));
        return false;
      }
      const { items, hasPrevious, startCursor, conversation_id } = data as HistoryPage;
      const page = items.map(mapHistoryToMessage);
      change(({ messages, transparencyCheckRequired, submissions }) => ({
        conversationId: conversation_id,
        messages: before ? mergePage(messages, page) : mergeNewestPage(messages, page, [...submissions.keys()]),
        transparencyCheckRequired: transparencyCheckRequired && page.length === 0,
      }));
      store.change((state) => ({
        isLoading: false,
        hadError: false,
        // The newest page may be loaded again when older ones are there.
        ...(state.hasPrevious &&
          before === state.startCursor && { hasPrevious, startCursor: startCursor || undefined }),
      }));
      return true;
    } catch (error) {
      if (signal.aborted) return false;
      reportFailure(error, { action, errorType: 'unexpected' }, extra);
      store.change(() => ({ isLoading: false, hadError: true }));
      return false;
    }
  };

  /** Loads the newest page, and again as long as it misses what may still arrive. True when the last one has come. */
  const loadUntilSettled = async (getMissing: () => Failure | undefined, time = FIRST_PAUSE): Promise<boolean> => {
    const startedAt = Date.now();
    if (!(await load())) return false;
    const end = getMissing()?.mayArriveUntil ?? 0;
    if (startedAt >= end) return true;
    const { signal } = conversation.begin();
    store.change(() => ({ isLoading: true }));
    await new Promise((resolve) => setTimeout(resolve, Math.min(time, end - Date.now())));
    return !signal.aborted && loadUntilSettled(getMissing, 3 * time);
  };

  /** Takes over the answer to what runs, if the service has it: a phone that changes networks never hears it. */
  const findReply = async (submission: Submission): Promise<true | undefined> => {
    const { signal, change } = conversation.begin();
    const page = await fetchNewestMessages(signal);
    const state = conversation.read();
    const { submissions } = withoutSubmission(state, submission);
    const merged = mergeNewestPage(state.messages, page, [...submissions.keys()]);
    const latest = merged.at(-1);
    if (latest?.role !== 'assistant' || state.messages.some(({ id }) => id === latest.id)) return undefined;
    change(() => ({ messages: merged, submissions }));
    return true;
  };

  return {
    read,
    watch: store.watch,
    load,
    loadUntilSettled,
    findReply,
    refuse: (refusal: Refusal) => store.change(() => ({ refusal })),
    async loadMore() {
      const { isLoading, hasPrevious, startCursor } = read();
      if (isLoading || !hasPrevious || !startCursor) return;
      await load(startCursor);
    },
    retry: () => load(read().startCursor),
  };
};

export type ConversationHistory = ReturnType<typeof createConversationHistory>;
