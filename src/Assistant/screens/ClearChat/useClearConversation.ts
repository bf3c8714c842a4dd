import { ServerError } from '@apollo/client/errors';
import { useNavigation } from '@react-navigation/native';
import { useRef, useState } from 'react';

import { logException } from '@/app/logging';

import { useAssistant } from '../../state/AssistantProvider';
import { ChatApiError } from '../../state/ChatApiError';
import { clearings, NoTokenError } from './forgetConversation';

interface Options {
  conversationId?: string;
  onSuccessCallback: () => void;
  onAuthErrorCallback: () => Promise<unknown>;
}

type Progress = 'idle' | 'clearing' | 'failed';

const reportFailure = (error: unknown, conversationId: string | undefined) => {
  const report = (reported: unknown, tags: Record<string, string>, extra?: Record<string, unknown>) =>
    logException(reported, {
      tags: {
        product: 'qiro',
        feature: 'qiro-chat',
        component: 'useClearConversation',
        action: 'clear-conversation',
        ...tags,
      },
      extra: { conversationId, ...extra },
    });

  if (error instanceof NoTokenError) {
    const message = `Error clearing conversation ${conversationId}, no access token provided`;
    report(new ChatApiError(message), { errorType: 'authentication' }, { hasApiKey: false, hasAuthorization: false });
  } else if (ServerError.is(error)) {
    const { statusCode, response, bodyText } = error;
    report(
      new ChatApiError(`Error clearing conversation - HTTP ${statusCode}`),
      { errorType: 'http-error', statusCode: String(statusCode) },
      { responseStatus: statusCode, responseStatusText: response.statusText, responseBody: bodyText },
    );
  } else {
    report(error, { errorType: 'unexpected' });
  }
};

/** Has the service forget the conversation. */
export const useClearConversation = ({ conversationId, onSuccessCallback, onAuthErrorCallback }: Options) => {
  const { isFocused } = useNavigation();
  const conversation = useAssistant();
  const [progress, setProgress] = useState<Progress>('idle');
  const stop = useRef(() => {});

  return {
    /** What is written from now on stays. What the service has forgotten by then goes. */
    stopClearing: () => stop.current(),
    isClearingConversation: progress === 'clearing',
    hadErrorClearingConversation: progress === 'failed',
    async clearConversation() {
      const stopper = new AbortController();
      let isCancelled = false;
      const cancel = () => {
        isCancelled = true;
        stopper.abort();
      };
      stop.current = cancel;
      const { signal: emptied, change } = conversation.begin();
      emptied.addEventListener('abort', () => stopper.abort());
      const { messages } = conversation.read();
      const onForgotten = () => {
        const others = conversation.read().messages.filter(({ id }) => messages.every((message) => message.id !== id));
        if (others.length > 0) change(() => ({ messages: others }));
        else if (!emptied.aborted) conversation.clearAllMessages();
      };
      const succeed = () => {
        setProgress('idle');
        onSuccessCallback();
      };
      const takeFailureBack = () => {
        const isShown = isFocused() && stop.current === cancel;
        if (isShown) succeed();
        return isShown;
      };
      setProgress('clearing');
      try {
        const forgetting = { signal: stopper.signal, messages, onForgotten };
        await clearings.send(forgetting, { isWaitedFor: isFocused, takeFailureBack });
        if (!isCancelled) succeed();
      } catch (error) {
        if (isCancelled) return;
        reportFailure(error, conversationId);
        if (ServerError.is(error) && error.statusCode === 401) void onAuthErrorCallback();
        setProgress('failed');
      }
    },
  };
};
