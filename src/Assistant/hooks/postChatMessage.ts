import { getSentAtTimestamp } from '@/app/tracking/serverside';
import { CHAT_API_URL } from '@/env';

import type { MessageInput, SendMessageBody } from '../__generated__/client/models';
import type { MessageSubmission } from '../state/conversation';
import { isCommandMessage } from '../state/messages';
import { getChatApiHeaders } from '../utils/getChatApiHeaders';

const mapMessageToInput = (message: MessageSubmission['message']): MessageInput => {
  if (isCommandMessage(message)) return message;
  const { content: value, adviceCardId } = message;
  return adviceCardId ? { value, type: 'advice_card', advice_card_id: adviceCardId } : { value, type: 'text' };
};

/** Sends a message to the AI coach. The response body streams the reply line by line. */
export const postChatMessage = async ({ message, chatModelId }: MessageSubmission, signal: AbortSignal) => {
  const body: SendMessageBody = {
    message: mapMessageToInput(message),
    metadata: { clientSentAtUtcTimestamp: getSentAtTimestamp() },
  };
  return fetch(`${CHAT_API_URL}/conversation?multi_modal=true${chatModelId ? `&chat_model_id=${chatModelId}` : ''}`, {
    method: 'POST',
    headers: { 'Content-Type': 'application/json', Accept: 'application/json', ...(await getChatApiHeaders()) },
    body: JSON.stringify(body),
    signal,
  });
};
