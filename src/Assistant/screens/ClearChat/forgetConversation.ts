import { ServerError } from '@apollo/client/errors';

import { CHAT_API_URL } from '@/env';
import { createChangeSender } from '@/state';
import { RefusedError } from '@/state/errors';

import type { HistoryPage } from '../../__generated__/client/models';
import type { MappedMessage } from '../../state/messages';
import { getChatApiHeaders } from '../../utils/getChatApiHeaders';
import { TimeLimit, withTimeLimit } from '../../utils/withTimeLimit';

/** Nobody is signed in. */
export class NoTokenError extends RefusedError {}

const ask = async (path: string, { headers, ...options }: RequestInit = {}): Promise<string> => {
  const ours = await getChatApiHeaders();
  if (!('x-api-key' in ours || 'x-api-authorization' in ours)) throw new NoTokenError();
  const response = await fetch(`${CHAT_API_URL}${path}`, { ...options, headers: { ...headers, ...ours } });
  const { status } = response;
  if (status === 200) return response.text();
  const bodyText = await response.text().catch(() => 'Unable to read response body');
  throw new ServerError(`HTTP ${status}`, { response, bodyText });
};

interface Forgetting {
  /** Ends it once the conversation is empty, or somebody has thought better of it. The service may have done it by then. */
  signal: AbortSignal;
  /** Those to forget. Others may be said meanwhile. */
  messages: readonly MappedMessage[];
  /** Takes them off the screen. */
  onForgotten: () => void;
}

/** Has the service forget the conversation. */
export const clearings = createChangeSender({
  look: (_forgetting: Forgetting) =>
    withTimeLimit(TimeLimit.answer, undefined, async (request) => {
      const page: HistoryPage = JSON.parse(
        await ask('/conversation_messages?amount=20&multi_modal=true', { signal: request }),
      );
      return page.items;
    }),
  send: ({ signal }) =>
    withTimeLimit(TimeLimit.work, signal, async (request) => {
      const headers = { 'Content-Type': 'application/json', Accept: 'application/json' };
      await ask('/conversation/clear', { method: 'POST', headers, signal: request });
      return true;
    }),
  find: (items, { messages }) => !items.some((item) => messages.some(({ id }) => id === item.id)) || undefined,
  isSame: ({ signal }) => !signal.aborted,
  onDone: (_isDone, { onForgotten }) => onForgotten(),
  // The conversation is gone, wherever it showed.
  tellAfterAll: () => undefined,
});
