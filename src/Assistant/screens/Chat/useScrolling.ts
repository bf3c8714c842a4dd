import { useEffect, useEffectEvent, useLayoutEffect, useState } from 'react';
import type { LayoutChangeEvent, NativeScrollEvent, NativeSyntheticEvent } from 'react-native';

import { device } from '@/platform/device';

import { CONVERSATION_CHUNK_SIZE } from '../../hooks/conversationHistory';
import type { useConversationHistory } from '../../hooks/useConversationHistory';
import { createScrolling, getDistanceToEnd, type Scrolling, type ScrollState } from './createScrolling';
import type { useShownMessages } from './useShownMessages';

type Conversation = ReturnType<typeof useConversationHistory>;

/** In milliseconds. Whatever moves above a message in the meantime would end the motion to it. */
const MOMENT = 50;

/**
 * Draws anew when the value changes. `useSyncExternalStore` would do so within the scroll itself, before the list knows what
 * to hold in its place.
 */
const useScrolled = <Value extends number | boolean>(
  { read, watch }: Scrolling,
  find: (state: ScrollState) => Value,
) => {
  const [value, setValue] = useState(() => find(read()));
  useLayoutEffect(() => watch(() => setValue(find(read()))), [read, watch, find]);
  return value;
};

/** What goes on at the end of the conversation. */
const findEvent = ({ isAddingMessage, hadErrorAddingMessage, isStreamingMessage }: Conversation) => {
  if (isAddingMessage) return 'sent';
  if (hadErrorAddingMessage) return 'failed';
  return isStreamingMessage ? 'answered' : null;
};

/** Opens the conversation at its end, goes there when somebody writes, and leaves them alone while they read. */
export const useScrolling = (conversation: Conversation, shown: ReturnType<typeof useShownMessages>) => {
  const [scrolling] = useState(createScrolling);
  const height = useScrolled(scrolling, (state) => state.height);
  const isAtTop = useScrolled(scrolling, (state) => state.offset < 0.05 * state.height);
  const isAtEnd = useScrolled(scrolling, (state) => getDistanceToEnd(state) <= 0.05 * state.height);
  const hasMuchBelow = useScrolled(scrolling, (state) => getDistanceToEnd(state) > state.height / 2);
  const isFollowing = useScrolled(scrolling, ({ phase }) => phase !== 'reading');
  const isFarFromEnd = hasMuchBelow || !shown.isNewestShown;

  // The keyboard takes room from the list, and somebody answers to what they read last.
  useLayoutEffect(() => scrolling.stayAtEnd(), [scrolling, height]);

  const goToEnd = () => {
    if (!shown.isNewestShown) {
      scrolling.open();
      shown.showNewest();
      return;
    }
    const state = scrolling.read();
    const messagesBelow = (shown.shownMessages.length * getDistanceToEnd(state)) / state.contentHeight;
    // An earlier reply that still grows would end the motion.
    const canMove = !conversation.isStreamingMessage && !device.reducedMotion.current();
    scrolling.goToEnd(canMove && messagesBelow <= CONVERSATION_CHUNK_SIZE);
  };

  const event = findEvent(conversation);
  const follow = useEffectEvent((latest: typeof event) => {
    if (latest === 'sent' || !isFarFromEnd) goToEnd();
  });
  useEffect(() => {
    if (!event) return;
    scrolling.endOpening();
    if (event !== 'answered') setTimeout(() => follow(event), MOMENT);
  }, [scrolling, event]);

  return {
    height,
    isAtTop,
    isAtEnd: isAtEnd && shown.isNewestShown,
    isFarFromEnd,
    isFollowing,
    goToEnd,
    listProps: {
      ref: scrolling.list,
      scrollEventThrottle: 16,
      // Behind another screen a browser says that there is no height.
      onLayout({ nativeEvent: { layout } }: LayoutChangeEvent) {
        if (layout.height > 0) scrolling.resize({ height: layout.height });
      },
      onContentSizeChange(width: number, contentHeight: number) {
        if (contentHeight > 0) scrolling.refill(width, contentHeight);
      },
      onScroll({ nativeEvent: { contentOffset, contentSize } }: NativeSyntheticEvent<NativeScrollEvent>) {
        const offset = contentOffset.y;
        const former = scrolling.read().offset;
        scrolling.scroll(offset, contentSize.height);
        // A browser tells nothing of a way down and up again between two frames, as when a page has come above.
        if (offset > 0) shown.leaveTop();
        else if (offset <= former) shown.showEarlier();
        if (offset >= former && getDistanceToEnd(scrolling.read()) < height) shown.showLater();
      },
    },
  };
};
