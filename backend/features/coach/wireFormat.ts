import type { RequestContext } from '../feature';
import type { Message } from './conversation';
import { formatCard } from './parts';

export const formatMessage = (request: RequestContext, { id, createdAt, role, type, parts }: Message) => {
  const [first, ...rest] = parts;
  const content =
    typeof first === 'string' && rest.length === 0
      ? { body: first }
      : parts.flatMap<object>((part) => (typeof part === 'string' ? { body: part } : formatCard(request, part)));
  return { id, created_at: createdAt, role, type, content };
};

/** Formats the AI coach's reply as lines of JSON, one for each word or card. */
export const formatReplyLines = (request: RequestContext, messages: Message[], answeredId: string | null) =>
  messages
    .flatMap(({ id, parts }) =>
      parts
        .flatMap<object>((part) =>
          typeof part === 'string'
            ? (part.match(/^\s+|\S+\s*/g) ?? []).map((value) => ({ type: 'text', value }))
            : formatCard(request, part),
        )
        .map((content) => ({ id, triggered_by_user_message_id: answeredId, content })),
    )
    .map((line, index) => `${JSON.stringify({ sequence_id: index + 1, ...line })}\n`);
