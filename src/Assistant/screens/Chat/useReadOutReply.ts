import { useEffect, useEffectEvent, useRef } from 'react';

import { device } from '@/platform/device';

import type { MappedMessage, MessageChunk } from '../../state/messages';

const toSpeech = (chunk: MessageChunk) =>
  chunk.type === 'text'
    ? chunk.value.replace(/^ *\[[^\]]+\]:.*|\](\([^)]*\)|\[[^\]]*\])|[[\]*_#`]/gm, '')
    : chunk.card.title;

/** A screen reader would read each word twice if it followed the reply. It gets the whole one. */
export const useReadOutReply = (latest: MappedMessage | undefined, isStreamingMessage: boolean) => {
  const wasStreaming = useRef(false);
  const readOut = useEffectEvent(() => {
    if (latest?.role !== 'assistant' || !device.screenReader.current()) return;
    device.announce(latest.chunks.map(toSpeech).join(' '));
  });

  useEffect(() => {
    if (wasStreaming.current && !isStreamingMessage) readOut();
    wasStreaming.current = isStreamingMessage;
  }, [isStreamingMessage]);
};
