import { createStore } from '@/app/createStore';

import type { ChatbotKey } from '../__generated__/client/vocabulary';
import { putBack } from './drafts';
import {
  type CommandMessage,
  type Failure,
  type MappedMessage,
  type NewMessage,
  TEMP_USER_MESSAGE_ID_PREFIX,
  type UserMessage,
} from './messages';

export interface Submission extends Pick<Failure, 'mayArriveUntil'> {
  message: UserMessage | CommandMessage;
  chatModelId?: ChatbotKey;
}

export interface ConversationState {
  /** As the service calls it. */
  conversationId: string | undefined;
  /** Oldest first. */
  messages: readonly MappedMessage[];
  /** Nothing is sent before the disclosure was acknowledged. */
  transparencyCheckRequired: boolean;
  /** Wait for the disclosure, oldest first. */
  waitingMessages: readonly { message: NewMessage; source: string; chatModelId?: ChatbotKey }[];
  /** Those that run, each with the id of what the coach is just saying to it. Until the first word there is none. */
  submissions: ReadonlyMap<Submission, string | null>;
  /** The coach said nothing to it, and nothing was sent since. Messages tell themselves that they failed. */
  failedCommand: Submission | null;
}

const empty: ConversationState = {
  conversationId: undefined,
  messages: [],
  transparencyCheckRequired: true,
  waitingMessages: [],
  submissions: new Map(),
  failedCommand: null,
};

/** The service gives what it has taken an id of its own. */
const getUnsent = ({ messages, waitingMessages }: ConversationState) => [
  ...messages.flatMap((message) =>
    message.role === 'user' && message.id.startsWith(TEMP_USER_MESSAGE_ID_PREFIX) ? message.content : [],
  ),
  ...waitingMessages.map(({ message }) => message.content),
];

/**
 * The words of a reply come faster than anybody reads. How long they wait, in milliseconds, goes by how long the last ones took
 * to draw: a slow phone has time then for whoever writes meanwhile.
 */
const getPause = (drawing: number) => Math.min(Math.max(100, 10 * drawing), 500);

/** The one conversation with the coach, which all views share. */
export const createConversation = () => {
  const held = createStore(empty);
  const shown = createStore(empty);
  let shownAt = 0;
  let pause = getPause(0);
  let timer: ReturnType<typeof setTimeout> | undefined;
  let requests = new AbortController();

  const show = () => {
    clearTimeout(timer);
    timer = undefined;
    shownAt = performance.now();
    shown.change(held.read);
  };

  const showWords = () => {
    show();
    // They are drawn by the next task.
    setTimeout(() => {
      const drawnAt = performance.now();
      pause = getPause(drawnAt - shownAt);
      shownAt = drawnAt;
    });
  };

  const change: typeof held.change = (getChanges) => {
    held.change(getChanges);
    show();
  };

  const changeSoon: typeof change = (getChanges) => {
    held.change(getChanges);
    clearTimeout(timer);
    timer = setTimeout(show);
  };

  const changeCalmly: typeof change = (getChanges) => {
    held.change(getChanges);
    timer ??= setTimeout(showWords, shownAt + pause - performance.now());
  };

  const startAnew = (state: ConversationState) => {
    requests.abort();
    requests = new AbortController();
    change(() => state);
  };

  return {
    read: held.read,
    /** What the views draw, which may be a moment behind. */
    shown: { read: shown.read, watch: shown.watch },
    change,
    /** Draws in a task of its own, which no press waits for. */
    changeSoon,
    /** For work that waits: once the conversation was emptied, it's aborted and changes nothing any more. */
    begin() {
      const { signal } = requests;
      const unlessAborted =
        (apply: typeof change): typeof change =>
        (getChanges) => {
          if (!signal.aborted) apply(getChanges);
        };
      return { signal, change: unlessAborted(change), changeCalmly: unlessAborted(changeCalmly) };
    },
    clearAllMessages() {
      const { conversationId, waitingMessages } = held.read();
      startAnew({ ...empty, conversationId, waitingMessages });
    },
    hasUnsent: () => getUnsent(held.read()).length > 0,
    /** Nothing of the person stays but, for them alone, what wasn't sent. */
    forgetPerson() {
      putBack(getUnsent(held.read()));
      startAnew(empty);
    },
  };
};

export type Conversation = ReturnType<typeof createConversation>;
