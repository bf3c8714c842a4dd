import { logException } from '@/app/logging';
import { USER_ENTITLEMENTS_QUERY } from '@/Services/entitlementsQuery';
import { client } from '@/state';

import { ChatApiError } from '../state/ChatApiError';
import { isHTTPValidationError } from './validationError';

export type ChatRefusal = 'USER_SESSION_EXPIRED' | 'ACCESS_DENIED' | 'FEATURE_UNAVAILABLE';

type Action = 'fetch-history' | 'submit-message';
type Details = Readonly<Record<string, unknown>>;

export const reportChatFailure = (error: unknown, tags: { action: Action; [name: string]: string }, extra: Details) =>
  logException(error, {
    tags: { product: 'qiro', feature: 'qiro-chat', component: 'useConversationHistory', ...tags },
    extra,
  });

/** Checks only the response's status, because a refused request may have an empty response body. */
export const isAccessRefused = (status: number): status is 401 | 403 => status === 401 || status === 403;

const validationTexts = {
  'fetch-history': 'Validation error fetching history',
  'submit-message': 'Validation error submitting message',
} as const;

const refusals = {
  401: {
    refusal: 'USER_SESSION_EXPIRED',
    errorType: 'authentication',
    texts: {
      'fetch-history': 'User session expired while fetching conversation history',
      'submit-message': 'User session expired while submitting message',
    },
  },
  403: {
    refusal: 'ACCESS_DENIED',
    errorType: 'access-denied',
    texts: {
      'fetch-history': 'User fetching conversation history does not have access to Qiro (403 Forbidden)',
      'submit-message': 'User submitting message does not have access to Qiro (403 Forbidden)',
    },
  },
} as const;

export const reportIfRefused = (
  status: number,
  body: unknown,
  action: Action,
  extra: Details,
): ChatRefusal | undefined => {
  if (isAccessRefused(status)) {
    const { refusal, errorType, texts } = refusals[status];
    reportChatFailure(new ChatApiError(texts[action]), { action, errorType, statusCode: String(status) }, extra);
    if (status === 403) {
      // Always sends a new request for the entitlements, because a pending request may never complete or may return
      // outdated ones.
      const context = { skipDeduplication: true };
      client.query({ query: USER_ENTITLEMENTS_QUERY, fetchPolicy: 'network-only', context }).catch(logException);
    }
    return refusal;
  }
  if (status !== 422 || !isHTTPValidationError(body) || !body.detail[0]) return undefined;
  const error = new ChatApiError(`${validationTexts[action]}: ${body.detail[0].msg}`);
  // Reports only these fields, because the other fields may quote the user's message.
  const validationErrors = body.detail.map(({ loc, msg, type }) => ({ loc, msg, type }));
  reportChatFailure(error, { action, errorType: 'validation', statusCode: '422' }, { ...extra, validationErrors });
  return 'FEATURE_UNAVAILABLE';
};
