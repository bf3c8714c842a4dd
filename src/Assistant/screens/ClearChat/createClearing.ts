import { ServerError } from '@apollo/client/errors';

import { CHAT_API_URL } from '@/env';
import { createSender } from '@/state';
import { RefusedError } from '@/state/errors';

import type { HistoryPage } from '../../__generated__/client/models';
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

/** Has the service forget the conversation. An answer that got lost is looked up: nothing may be left then. */
export const createClearing = () =>
  createSender({
    look: (ended: AbortSignal) =>
      withTimeLimit(TimeLimit.answer, ended, async (signal) => {
        const page: HistoryPage = JSON.parse(
          await ask('/conversation_messages?amount=20&multi_modal=true', { signal }),
        );
        return page.items;
      }),
    send: (ended) =>
      withTimeLimit(TimeLimit.work, ended, async (signal) => {
        const headers = { 'Content-Type': 'application/json', Accept: 'application/json' };
        await ask('/conversation/clear', { method: 'POST', headers, signal });
        return true;
      }),
    find: (messages) => messages.length === 0 || undefined,
  });
