import { createRef } from 'react';
import type { ScrollView } from 'react-native';

import { createStore } from '@/app/createStore';

/** Where somebody is in the list, which says when it may move under their eyes. */
type Phase =
  /** At the end, where they stay whatever still comes in. */
  | 'opening'
  /** The same, until everything fits the new size: the keyboard has come, or the phone was turned. */
  | 'resizing'
  /** At the end. An answer that grows there leaves its beginning in sight. */
  | 'atEnd'
  /** Where the end was before something grew there, or on the way to the new one. */
  | 'following'
  /** Further up, where they are left alone. */
  | 'reading';

export interface ScrollState {
  phase: Phase;
  offset: number;
  width: number;
  height: number;
  contentHeight: number;
}

export const getDistanceToEnd = ({ contentHeight, height, offset }: ScrollState) => contentHeight - height - offset;

const staysAtEnd = ({ phase }: ScrollState) => phase === 'opening' || phase === 'resizing';

/** A list that opens at its end, and keeps everybody where they are while it grows or gets another size. */
export const createScrolling = () => {
  const list = createRef<ScrollView>();
  const { read, change, watch } = createStore<ScrollState>({
    phase: 'opening',
    offset: 0,
    width: 0,
    height: 0,
    contentHeight: 0,
  });
  const enter = (phase: Phase) => change(() => ({ phase }));

  const jumpToEnd = () => list.current?.scrollToEnd({ animated: false });

  const settle = (isUpwards = false) => {
    const isAtEnd = getDistanceToEnd(read()) <= 1;
    if (isUpwards && !isAtEnd) enter('reading');
    else if (staysAtEnd(read())) return;
    else if (isAtEnd) enter('atEnd');
    else if (read().phase === 'atEnd') enter('following');
  };

  const resize = (size: { width: number } | { height: number }) =>
    change(({ phase }) => ({ ...size, phase: phase === 'atEnd' ? 'resizing' : phase }));

  return {
    list,
    read,
    watch,
    resize,
    stayAtEnd() {
      if (staysAtEnd(read())) jumpToEnd();
    },
    /** What the list holds has another size. */
    refill(width: number, contentHeight: number) {
      if (width !== read().width) resize({ width });
      change(() => ({ contentHeight }));
      if (staysAtEnd(read())) {
        jumpToEnd();
        if (read().phase === 'resizing') enter('atEnd');
      } else if (getDistanceToEnd(read()) < 0) {
        // An iPhone stays below the end of what got shorter. A browser doesn't, and says so with the next frame.
        requestAnimationFrame(() => {
          if (getDistanceToEnd(read()) < 0) jumpToEnd();
        });
      } else {
        settle();
      }
    },
    scroll(offset: number, contentHeight: number) {
      const isUpwards = offset < read().offset;
      change(() => ({ offset, contentHeight }));
      settle(isUpwards);
    },
    goToEnd(animated: boolean) {
      if (read().phase === 'reading') enter('following');
      list.current?.scrollToEnd({ animated });
    },
    open: () => enter('opening'),
    /** Once something is said, what comes in is read from its beginning. */
    endOpening() {
      if (read().phase === 'opening') enter('atEnd');
    },
  };
};

export type Scrolling = ReturnType<typeof createScrolling>;
