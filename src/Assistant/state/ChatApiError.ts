/** A failure that has been reported already. */
export class ChatApiError extends Error {
  override name = 'ChatApiError';
}
