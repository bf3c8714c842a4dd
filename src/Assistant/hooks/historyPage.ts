import type { CardPart, HistoryItem } from '../__generated__/client/models';
import type { Submission } from '../state/conversation';
import {
  isCommandMessage,
  type MappedMessage,
  type MessageChunk,
  TEMP_USER_MESSAGE_ID_PREFIX,
} from '../state/messages';

export const cardToChunk = ({ subtype, value }: CardPart): MessageChunk[] => {
  if (!value) return [];
  if (subtype === 'content_card') return [{ type: subtype, card: value }];
  return subtype === 'category_card' ? [{ type: subtype, card: value }] : [];
};

export const mapHistoryToMessage = ({ id, created_at, type, role, content }: HistoryItem): MappedMessage => {
  const common = { id, createdAt: created_at, type };
  if (role === 'user') {
    if (Array.isArray(content)) throw new Error('Unsupported content format for user message');
    return { ...common, role, content: content.body };
  }
  const parts = Array.isArray(content) ? content : [content];
  const chunks = parts.flatMap((part) =>
    'body' in part ? [{ type: 'text' as const, value: part.body }] : cardToChunk(part),
  );
  return { ...common, role: 'assistant', chunks };
};

const byTime = (one: MappedMessage, other: MappedMessage) =>
  Date.parse(one.createdAt) - Date.parse(other.createdAt) || 0;

/** The service's time counts, since the phone's clock may be wrong. What is the same stays the same object. */
const update = (held: MappedMessage, copy: MappedMessage) => {
  if (held.hasFailed || held.isPart) {
    return held.role === 'assistant' && copy.role === 'assistant' ? { ...copy, isNew: held.isNew } : copy;
  }
  return held.createdAt === copy.createdAt ? held : { ...held, createdAt: copy.createdAt };
};

/** Puts what is new where its time belongs, and leaves the order of what is held. */
export const mergePage = (messages: readonly MappedMessage[], page: readonly MappedMessage[]): MappedMessage[] => {
  const copies = new Map(page.map((message) => [message.id, message]));
  const known = messages.map((message) => {
    const copy = copies.get(message.id);
    copies.delete(message.id);
    return copy ? update(message, copy) : message;
  });
  const added = [...copies.values()].sort(byTime);
  const merged = known.flatMap((message) => {
    const later = added.findIndex((one) => byTime(one, message) > 0);
    return [...added.splice(0, later === -1 ? added.length : later), message];
  });
  return [...merged, ...added];
};

/** The page may have messages of ours that have no id of the service yet, and what the coach is just saying. */
export const mergeNewestPage = (
  messages: readonly MappedMessage[],
  items: readonly MappedMessage[],
  /** Their answers come by themselves, word by word. */
  running: readonly Submission[],
) => {
  const ids = new Set(messages.map(({ id }) => id));
  const runningIds = running.map(({ message }) => !isCommandMessage(message) && message.id);
  const page = [...items].sort(byTime);
  const findNextQuestion = (place: number) => {
    const distance = page.slice(place).findIndex(({ role }) => role === 'user');
    return distance === -1 ? page.length : place + distance;
  };

  // The same words may have been said earlier, so each is looked for behind what stands above it.
  let next = 0;
  let settled = 0;
  const others = messages.filter((message) => {
    const isOurs = message.role === 'user' && message.id.startsWith(TEMP_USER_MESSAGE_ID_PREFIX);
    const place = page.findIndex((copy, index) =>
      isOurs
        ? index >= next && copy.role === 'user' && copy.content === message.content && !ids.has(copy.id)
        : copy.id === message.id,
    );
    if (place === -1) return true;
    next = place + 1;
    if (isOurs && runningIds.includes(message.id)) return true;
    // What failed has no answer yet, or not all of it.
    settled = Math.max(settled, isOurs || message.hasFailed ? findNextQuestion(next) : next);
    return !isOurs;
  });
  // Behind what was known stands what the coach has said since. A call was heard already.
  const isNew = ({ role, type }: MappedMessage, place: number) =>
    next > 0 && place >= next && role === 'assistant' && type === 'text';
  const news = page.map((message, place) => (isNew(message, place) ? { ...message, isNew: true as const } : message));
  return mergePage(others, running.length > 0 ? news.slice(0, settled) : news);
};
