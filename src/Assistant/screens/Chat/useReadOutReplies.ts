import { useIsFocused } from '@react-navigation/native';
import { useEffect } from 'react';

import { device } from '@/platform/device';

import { chunksToSpeech } from '../../components/messages/chunksToSpeech';
import type { AssistantMessage, MappedMessage } from '../../state/messages';

/** A screen reader first tells what has become of the pressed button, and would break off a reply for it. */
const PAUSE = 1000;

/** The chat is drawn anew after a call. */
const readIds = new Set<string>();

const isUnread = (message: MappedMessage): message is AssistantMessage =>
  message.role === 'assistant' && Boolean(message.isNew) && !message.hasFailed && !readIds.has(message.id);

/** Each word would be read twice if a screen reader followed a reply. It gets the whole one, but not into a call. */
export const useReadOutReplies = (messages: readonly MappedMessage[], isStreamingMessage: boolean) => {
  const isFocused = useIsFocused();

  useEffect(() => {
    if (!isFocused || isStreamingMessage) return;
    const timer = setTimeout(() => {
      const replies = messages.filter(isUnread);
      for (const { id } of replies) readIds.add(id);
      if (replies.length === 0 || !device.screenReader.current()) return;
      device.announce(replies.map(({ chunks }) => chunksToSpeech(chunks)).join('\n\n'));
    }, PAUSE);
    return () => clearTimeout(timer);
  }, [messages, isFocused, isStreamingMessage]);
};
