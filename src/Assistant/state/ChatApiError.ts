/** Error of the chat service that was already reported, so callers mustn't report it again. */
export class ChatApiError extends Error {
  override name = 'ChatApiError';
}
