import { useEffect } from 'react';

import { useIsInFront } from '@/design/useIsInFront';
import { useTranslation } from '@/localisation';
import { device } from '@/platform/device';

import { chunksToSpeech } from '../../components/messages/chunksToSpeech';
import type { useConversationHistory } from '../../hooks/useConversationHistory';
import type { AssistantMessage, MappedMessage } from '../../state/messages';

// Both in milliseconds.

/** A screen reader first tells what has become of the pressed button, and would break off a reply for it. */
const PAUSE = 1000;
/** After which one may think that nothing has happened. */
const SILENCE = 2000;

/** The chat is drawn anew after a call. */
const readIds = new Set<string>();

const isUnread = (message: MappedMessage): message is AssistantMessage =>
  message.role === 'assistant' && Boolean(message.isNew) && !message.hasFailed && !readIds.has(message.id);

type Conversation = ReturnType<typeof useConversationHistory>;

/** Each word would be read twice if a screen reader followed a reply. It gets the whole one, but not into a call. */
export const useReadOutReplies = ({
  messages,
  isAddingMessage,
  isStreamingMessage,
}: Pick<Conversation, 'messages' | 'isAddingMessage' | 'isStreamingMessage'>) => {
  const isInFront = useIsInFront();
  const isAnswering = isAddingMessage || isStreamingMessage;
  const notice = useTranslation('assistant').t('voice.loading.label');

  useEffect(() => {
    if (!isInFront || !isAnswering) return;
    const timer = setTimeout(() => device.announce(notice), SILENCE);
    return () => clearTimeout(timer);
  }, [isInFront, isAnswering, notice]);

  useEffect(() => {
    if (!isInFront || isStreamingMessage) return;
    const timer = setTimeout(() => {
      const replies = messages.filter(isUnread);
      for (const { id } of replies) readIds.add(id);
      if (replies.length > 0) device.announce(replies.map(({ chunks }) => chunksToSpeech(chunks)).join('\n\n'));
    }, PAUSE);
    return () => clearTimeout(timer);
  }, [messages, isInFront, isStreamingMessage]);
};
