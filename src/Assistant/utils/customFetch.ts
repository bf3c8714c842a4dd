import { CHAT_API_URL } from '@/env';

import { getClientInfoHeaders } from './getChatApiHeaders';
import { isAccessRefused } from './refusals';

export interface RequestOptions extends RequestInit {
  headers?: Record<string, string>;
}

export interface ChatApiResult {
  status: number;
  data: unknown;
}

export const customFetch = async (url: string, options: RequestOptions = {}): Promise<ChatApiResult> => {
  const { pathname, search } = new URL(url);
  const response = await fetch(`${CHAT_API_URL}${pathname}${search}`, {
    ...options,
    headers: { ...options.headers, ...getClientInfoHeaders() },
  });
  const { status } = response;
  // A response with status 401 or 403 may have an empty body, which can't be parsed.
  return { status, data: isAccessRefused(status) ? null : await response.json() };
};
