import type { CategoryCardData, ContentCardData } from '../__generated__/client/models';
import type { ChatbotKey, MappedMessageType } from '../__generated__/client/vocabulary';

/** The user's progress in the onboarding conversation with the AI coach. */
export const OnboardingStatus = {
  NotStarted: 'notStarted',
  InProgress: 'inProgress',
  Skipped: 'skipped',
  Completed: 'completed',
} as const;
export type OnboardingStatus = (typeof OnboardingStatus)[keyof typeof OnboardingStatus];

/** Prefix of the temporary id that a message has until the server assigns an id. */
export const TEMP_USER_MESSAGE_ID_PREFIX = 'temp_user_';

export interface MessageFailureFields {
  /**
   * Set on a user's message without a reply and on an incomplete reply. The server may still have the complete reply.
   */
  hasFailed?: true;
  /** Set if the message has failed. The AI coach's reply may still arrive until this timestamp. */
  coachMayReplyUntil?: number;
  /** Set on an incomplete reply if a retry found no further text on the server. */
  isIncompleteReply?: true;
}

interface CommonFields extends MessageFailureFields {
  id: string;
  /** ISO 8601. */
  createdAt: string;
  type: MappedMessageType;
}

export interface UserMessage extends CommonFields {
  role: 'user';
  /**
   * Id that the message had before the server assigned one. Remains the key of the list item, because a new key would
   * remount the item.
   */
  temporaryId?: string;
  content: string;
  /** Id of the advice card on the Home tab with which the user sent this message. */
  adviceCardId?: string;
  /** AI model that the message was sent to, if a model was specified. */
  chatModelId?: ChatbotKey;
}

export type MessageChunk =
  | { type: 'text'; value: string }
  | { type: 'content_card'; card: ContentCardData }
  | { type: 'category_card'; card: CategoryCardData };

export interface AssistantMessage extends CommonFields {
  role: 'assistant';
  chunks: readonly MessageChunk[];
  /** Set if the reply arrived while the app was running. Screen readers announce only such replies. */
  isNew?: true;
}

export type MappedMessage = UserMessage | AssistantMessage;

export type NewMessage = Omit<UserMessage, 'role' | 'chatModelId' | keyof MessageFailureFields>;

/** Hidden message that asks the AI coach to start the onboarding conversation or to send a follow-up message. */
export interface CommandMessage {
  type: 'command';
  subtype: 'follow_up' | 'onboarding';
}

export const isCommandMessage = (message: UserMessage | CommandMessage): message is CommandMessage =>
  'subtype' in message;
