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
  /** The coach said nothing to it, and nothing was sent since. Messages tell themselves that they failed. */
  failedCommand: Submission | null;
}

const empty: ConversationState = {
  messages: [],
  transparencyCheckRequired: true,
  initialMessageRequest: null,
  submissions: new Map(),
  failedCommand: null,
};

/** The words of a reply come faster than anybody reads, and to draw each by itself would hold up a slow phone. */
const PAUSE = 100;

const withPauses = (tell: () => void) => {
  let toldAt = 0;
  let timer: ReturnType<typeof setTimeout> | undefined;

  const tellNow = () => {
    timer = undefined;
    toldAt = performance.now();
    tell();
  };
  return () => {
    const rest = toldAt + PAUSE - performance.now();
    if (rest <= 0) tellNow();
    else timer ??= setTimeout(tellNow, rest);
  };
};

/** The one conversation with the coach, which all views share. */
export const createConversation = () => {
  const { read, change, watch } = createStore(empty);
  let requests = new AbortController();

  const startAnew = (state: ConversationState) => {
    requests.abort();
    requests = new AbortController();
    change(() => state);
  };

  return {
    read,
    watch(tell: () => void) {
      const tellCalmly = withPauses(tell);
      return watch(() => {
        const isAnswering = [...read().submissions.values()].includes('answered');
        if (isAnswering) tellCalmly();
        else tell();
      });
    },
    change,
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
