import { CHAT_API_URL } from '@/env';

import { getClientHeaders } from './getChatApiHeaders';
import { isRefused } from './refusals';

export interface RequestOptions extends RequestInit {
  headers?: Record<string, string>;
}

export interface ChatApiResult {
  status: number;
  data: unknown;
}

/** Asks the chat service for one piece of JSON. */
export const customFetch = async (url: string, options: RequestOptions = {}): Promise<ChatApiResult> => {
  const { pathname, search } = new URL(url);
  const response = await fetch(`${CHAT_API_URL}${pathname}${search}`, {
    ...options,
    headers: { ...options.headers, ...getClientHeaders() },
  });
  const { status } = response;
  // Such an answer may be empty, and its status says everything.
  return { status, data: isRefused(status) ? null : await response.json() };
};
