import type { CategoryCardData, ContentCardData } from '../__generated__/client/models';
import type { ChatbotKey, MappedMessageType } from '../__generated__/client/vocabulary';

/** How far somebody got with the coach's welcome. */
export const OnboardingStatus = {
  NotStarted: 'notStarted',
  InProgress: 'inProgress',
  Skipped: 'skipped',
  Completed: 'completed',
} as const;
export type OnboardingStatus = (typeof OnboardingStatus)[keyof typeof OnboardingStatus];

/** Begins the id of a message until the service has named its own. */
export const TEMP_USER_MESSAGE_ID_PREFIX = 'temp_user_';

export interface Failure {
  /** It got no answer, or is one whose end never came. The service may have all of it. */
  hasFailed?: true;
  /** Nobody knows whether it arrived, and the service may be at it until this time, in milliseconds. */
  mayArriveUntil?: number;
  /** It was tried again, and the service had no more of it yet. */
  isPart?: true;
}

interface CommonFields extends Failure {
  id: string;
  /** In ISO form. */
  createdAt: string;
  type: MappedMessageType;
}

export interface UserMessage extends CommonFields {
  role: 'user';
  /** The id before the service named its own. A list knows the message by it. */
  temporaryId?: string;
  content: string;
  /** When it comes from one of Home's cards. */
  adviceCardId?: string;
  /** The model that it was sent to, if it was a named one. */
  chatModelId?: ChatbotKey;
}

export type MessageChunk =
  | { type: 'text'; value: string }
  | { type: 'content_card'; card: ContentCardData }
  | { type: 'category_card'; card: CategoryCardData };

export interface AssistantMessage extends CommonFields {
  role: 'assistant';
  chunks: readonly MessageChunk[];
  /** It came while the app ran, unlike what was said earlier. */
  isNew?: true;
}

export type MappedMessage = UserMessage | AssistantMessage;

/** As somebody writes or picks it. */
export type NewMessage = Omit<UserMessage, 'role' | 'chatModelId' | keyof Failure>;

/** Asks the coach to speak first, and is never shown. */
export interface CommandMessage {
  type: 'command';
  subtype: 'follow_up' | 'onboarding';
}

export const isCommandMessage = (message: UserMessage | CommandMessage): message is CommandMessage =>
  'subtype' in message;
