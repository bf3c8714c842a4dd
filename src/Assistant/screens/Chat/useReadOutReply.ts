import { useEffect, useEffectEvent, useRef } from 'react';

import { device } from '@/platform/device';

import { chunksToSpeech } from '../../components/messages/chunksToSpeech';
import type { MappedMessage } from '../../state/messages';

/** A screen reader would read each word twice if it followed the reply. It gets the whole one. */
export const useReadOutReply = (latest: MappedMessage | undefined, isStreamingMessage: boolean) => {
  const wasStreaming = useRef(false);
  const readOut = useEffectEvent(() => {
    if (latest?.role !== 'assistant' || !device.screenReader.current()) return;
    device.announce(chunksToSpeech(latest.chunks));
  });

  useEffect(() => {
    if (wasStreaming.current && !isStreamingMessage) readOut();
    wasStreaming.current = isStreamingMessage;
  }, [isStreamingMessage]);
};
