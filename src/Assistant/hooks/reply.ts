import type { ReplyChunk } from '../__generated__/client/models';
import type { AssistantMessage, Failure, MappedMessage, MessageChunk } from '../state/messages';
import { cardToChunk } from './historyPage';

const appendChunk = (chunks: readonly MessageChunk[], chunk: MessageChunk): MessageChunk[] => {
  const last = chunks.at(-1);
  return last?.type === 'text' && chunk.type === 'text'
    ? [...chunks.slice(0, -1), { type: 'text', value: last.value + chunk.value }]
    : [...chunks, chunk];
};

const toChunks = ({ content }: ReplyChunk): MessageChunk[] =>
  'subtype' in content ? cardToChunk(content) : [{ type: 'text', value: content.value }];

/** A reply may consist of several messages. */
export const addToReply = (reply: readonly AssistantMessage[], line: ReplyChunk): AssistantMessage[] => {
  const message = reply.find(({ id }) => id === line.id) ?? {
    id: line.id,
    createdAt: new Date().toISOString(),
    type: 'text',
    role: 'assistant',
    chunks: [],
    isNew: true,
  };
  const longer = { ...message, chunks: toChunks(line).reduce(appendChunk, message.chunks) };
  return reply.includes(message) ? reply.map((one) => (one === message ? longer : one)) : [...reply, longer];
};

/** What a page had of the reply already gives way, or its words would stand there twice. */
export const mergeReply = (messages: readonly MappedMessage[], reply: readonly AssistantMessage[]) => {
  const parts = new Map(reply.map((message) => [message.id, message]));
  const known = messages.map((held) => {
    const message = parts.get(held.id);
    parts.delete(held.id);
    const isSame = !message || (held.role === 'assistant' && held.chunks === message.chunks);
    return isSame ? held : { ...message, createdAt: held.createdAt };
  });
  return [...known, ...parts.values()];
};

export const noFailure = { hasFailed: undefined, mayArriveUntil: undefined };

/** Gives an answered message the id of the service. A page may have brought it under that one already. */
export const renameMessage = (messages: readonly MappedMessage[], temporaryId: string, id: string | null = null) => {
  if (!id || !messages.some((message) => message.id === temporaryId)) return messages;
  return messages.some((message) => message.id === id)
    ? messages.filter((message) => message.id !== temporaryId)
    : messages.map((message) => (message.id === temporaryId ? { ...message, ...noFailure, id, temporaryId } : message));
};

export const setFailure = (messages: readonly MappedMessage[], id: string, failure: Failure) =>
  messages.map((message) => (message.id === id ? { ...message, ...failure } : message));
