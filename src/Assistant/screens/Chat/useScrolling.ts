import { useEffect, useEffectEvent, useLayoutEffect, useRef, useState } from 'react';
import type { LayoutChangeEvent, NativeScrollEvent, NativeSyntheticEvent, ScrollView } from 'react-native';

import { device } from '@/platform/device';

import { CONVERSATION_CHUNK_SIZE } from '../../hooks/conversationHistory';
import type { useConversationHistory } from '../../hooks/useConversationHistory';
import type { useShownMessages } from './useShownMessages';

type Conversation = ReturnType<typeof useConversationHistory>;

interface Options
  extends
    Pick<Conversation, 'isAddingMessage' | 'isStreamingMessage' | 'hadErrorAddingMessage'>,
    ReturnType<typeof useShownMessages> {}

/** Opens the conversation at its end, goes there when somebody writes, and leaves them alone while they read. */
export const useScrolling = ({
  isAddingMessage,
  isStreamingMessage,
  hadErrorAddingMessage,
  shownMessages,
  isNewestShown,
  showEarlier,
  leaveTop,
  showLater,
  showNewest,
}: Options) => {
  const list = useRef<ScrollView>(null);
  const measures = useRef({ offset: 0, width: 0, height: 0, contentHeight: 0 });
  /** What still comes in leaves the list at its end. */
  const isOpening = useRef(true);
  const wasAtEnd = useRef(true);
  const isResized = useRef(false);
  const [height, setHeight] = useState(0);
  const [isAtTop, setIsAtTop] = useState(true);
  const [isAtEnd, setIsAtEnd] = useState(true);
  const [isFarFromEnd, setIsFarFromEnd] = useState(false);
  /** Whoever went to the end reads on there, until they scroll up. */
  const [isFollowing, setIsFollowing] = useState(true);

  const measure = (changes: Partial<typeof measures.current>) => {
    const now = Object.assign(measures.current, changes);
    const below = now.contentHeight - now.height - now.offset;
    const edge = 0.05 * now.height;
    setIsAtTop(now.offset < edge);
    setIsAtEnd(below <= edge);
    setIsFarFromEnd(below > now.height / 2);
    return below;
  };

  const jumpToEnd = () => list.current?.scrollToEnd({ animated: false });

  const scrollToEnd = () => {
    setIsFollowing(true);
    if (!isNewestShown) {
      isOpening.current = true;
      showNewest();
      return;
    }
    const { offset, contentHeight } = measures.current;
    const messagesBelow = shownMessages.length * (1 - (offset + height) / contentHeight);
    const isNear = messagesBelow <= CONVERSATION_CHUNK_SIZE;
    // An earlier reply that still grows would end the motion.
    list.current?.scrollToEnd({ animated: isNear && !isStreamingMessage && !device.reducedMotion.current() });
  };

  // The keyboard takes room from the list, and somebody answers to what they read last.
  useLayoutEffect(() => {
    if (wasAtEnd.current) jumpToEnd();
  }, [height]);

  const isFar = isFarFromEnd || !isNewestShown;
  const followMessage = useEffectEvent(scrollToEnd);
  const followFailure = useEffectEvent(() => {
    if (!isFar) scrollToEnd();
  });
  useEffect(() => {
    if (isAddingMessage || isStreamingMessage || hadErrorAddingMessage) isOpening.current = false;
  }, [isAddingMessage, isStreamingMessage, hadErrorAddingMessage]);
  // Whatever moves above the message in the meantime would end the motion.
  useEffect(() => {
    if (isAddingMessage) setTimeout(() => followMessage(), 50);
  }, [isAddingMessage]);
  useEffect(() => {
    if (hadErrorAddingMessage) setTimeout(() => followFailure(), 50);
  }, [hadErrorAddingMessage]);

  return {
    height,
    isAtTop,
    isAtEnd: isAtEnd && isNewestShown,
    isFarFromEnd: isFar,
    isFollowing,
    scrollToEnd,
    listProps: {
      ref: list,
      scrollEventThrottle: 16,
      onLayout({ nativeEvent: { layout } }: LayoutChangeEvent) {
        // A browser says so of what lies behind another screen.
        if (layout.height === 0) return;
        measure({ height: layout.height });
        isResized.current = true;
        setHeight(layout.height);
      },
      onContentSizeChange(width: number, contentHeight: number) {
        if (contentHeight === 0) return;
        if (width !== measures.current.width) isResized.current = true;
        const below = measure({ width, contentHeight });
        if (isOpening.current || (isResized.current && wasAtEnd.current)) {
          jumpToEnd();
        } else if (below < 0) {
          // An iPhone stays below the end of what got shorter. A browser doesn't, and says so with the next frame.
          requestAnimationFrame(() => {
            if (measure({}) < 0) jumpToEnd();
          });
        } else {
          wasAtEnd.current = below <= 1;
        }
        isResized.current = false;
      },
      onScroll({ nativeEvent }: NativeSyntheticEvent<NativeScrollEvent>) {
        const offset = nativeEvent.contentOffset.y;
        const former = measures.current.offset;
        const isUpwards = offset < former;
        const below = measure({ offset, contentHeight: nativeEvent.contentSize.height });
        wasAtEnd.current = below <= 1;
        if (below <= 1) {
          setIsFollowing(isNewestShown);
        } else if (isUpwards) {
          isOpening.current = false;
          setIsFollowing(false);
        }
        // A browser tells nothing of a way down and up again between two frames, as when a page has come above.
        if (offset > 0) leaveTop();
        else if (offset <= former) showEarlier();
        if (!isUpwards && below < height) showLater();
      },
    },
  };
};
