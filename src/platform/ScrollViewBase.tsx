import type { FocusEvent } from 'react';
import type { ScrollViewProps } from 'react-native';
import ScrollViewBase from 'react-native-web/dist/exports/ScrollView/ScrollViewBase';

import { reportScrolling } from './scrolling';

/** Browsers bring into view what a key has moved to, but not when a part of it already shows. */
const showFocused = ({ currentTarget, target }: FocusEvent<HTMLElement>) => {
  // Under a finger it would move away from the press.
  if (!target.matches(':focus-visible')) return;
  const list = currentTarget.getBoundingClientRect();
  const { left, right } = target.getBoundingClientRect();
  if (left < list.left || right > list.right) target.scrollIntoView({ block: 'nearest', inline: 'center' });
};

/**
 * Lies under every scroll view in a browser. The original tells the end of a scroll 0.1 s late. A page that was left meanwhile
 * seems to be at its top by then, and its list would drop the rows that were in sight. And it tells of no
 * drag, since a browser scrolls by itself: here a wheel begins one, and so does a finger.
 */
export default function PlacedScrollViewBase({ onScroll, onScrollBeginDrag, ...props }: ScrollViewProps) {
  return (
    <ScrollViewBase
      {...props}
      onFocus={showFocused}
      onTouchMoveCapture={onScrollBeginDrag}
      onWheel={onScrollBeginDrag}
      onScroll={(event) => {
        reportScrolling();
        if (event.nativeEvent.layoutMeasurement.height > 0) onScroll?.(event);
      }}
    />
  );
}
