import type { ChatbotKey } from '../__generated__/client/vocabulary';
import { createStore } from './createStore';
import type { CommandMessage, MappedMessage, NewMessage, UserMessage } from './messages';

export interface Submission {
  message: UserMessage | CommandMessage;
  chatModelId?: ChatbotKey;
}

export interface ConversationState {
  /** Oldest first. */
  messages: readonly MappedMessage[];
  /** Nothing is sent before the disclosure was acknowledged. */
  transparencyCheckRequired: boolean;
  /** Waits for the disclosure. */
  initialMessageRequest: { message: NewMessage; source: string; chatModelId?: ChatbotKey } | null;
  /** Those that run. One is awaited until the first part of its reply has come. */
  submissions: ReadonlyMap<Submission, 'awaited' | 'answered'>;
  /** The latest, unless another began after it. */
  failedSubmission: (Submission & { isAnswered: boolean }) | null;
}

/** What a view does about its scrolling. */
export type ConversationEvent = 'NEW_MESSAGE' | 'LOAD_MORE';

const empty: ConversationState = {
  messages: [],
  transparencyCheckRequired: true,
  initialMessageRequest: null,
  submissions: new Map(),
  failedSubmission: null,
};

/** The one conversation with the coach, which all views share. */
export const createConversation = () => {
  const { read, change, watch } = createStore(empty);
  const listeners = new Set<(event: ConversationEvent) => void>();
  let requests = new AbortController();

  const notifySubscribers = (event: ConversationEvent) => {
    for (const listener of listeners) listener(event);
  };

  const startAnew = (state: ConversationState) => {
    requests.abort();
    requests = new AbortController();
    change(() => state);
  };

  return {
    read,
    watch,
    change,
    notifySubscribers,
    subscribe(listener: (event: ConversationEvent) => void) {
      listeners.add(listener);
      return () => void listeners.delete(listener);
    },
    /** For work that waits: once the conversation was emptied, it's aborted and changes nothing any more. */
    begin() {
      const { signal } = requests;
      return {
        signal,
        change: ((getChanges) => {
          if (!signal.aborted) change(getChanges);
        }) satisfies typeof change,
      };
    },
    clearAllMessages: () => startAnew({ ...empty, initialMessageRequest: read().initialMessageRequest }),
    /** Nothing of the person stays, nor what they were about to say. */
    forgetPerson: () => startAnew(empty),
  };
};

export type Conversation = ReturnType<typeof createConversation>;
