import { createRef, useLayoutEffect, useState } from 'react';
import type { FlatList, FlatListProps } from 'react-native';

/** In milliseconds, by which a turned page has drawn its rows even on a slow phone. */
const LONGEST_TURN = 5000;

type ListProps = Required<
  Pick<
    FlatListProps<unknown>,
    | 'onContentSizeChange'
    | 'onScrollBeginDrag'
    | 'onScrollToIndexFailed'
    | 'onViewableItemsChanged'
    | 'viewabilityConfig'
  >
>;

const createPlace = () => {
  const list = createRef<FlatList>();
  let columns = 1;
  let firstItem = 0;
  /** Until then a turned page is led back to its first item, unless somebody scrolls on. */
  let isHeldUntil = 0;

  const isHeld = () => Date.now() < isHeldUntil;
  const goBack = () => {
    if (isHeld()) list.current?.scrollToIndex({ index: Math.floor(firstItem / columns), animated: false });
  };

  const listProps: ListProps = {
    // A turned page moves before its rows are arranged anew, which mustn't count.
    viewabilityConfig: { itemVisiblePercentThreshold: 50, minimumViewTime: 250 },
    onViewableItemsChanged({ viewableItems: [first] }) {
      if (isHeld()) {
        goBack();
        return;
      }
      // Behind another screen none is seen. A row that is still the first keeps its item, or each turn would lose a few.
      const row = first?.index;
      if (typeof row === 'number' && row !== Math.floor(firstItem / columns)) firstItem = row * columns;
    },
    onScrollBeginDrag: () => {
      isHeldUntil = 0;
    },
    // The rows tell their new places in the same moment.
    onContentSizeChange: () => requestAnimationFrame(goBack),
    onScrollToIndexFailed: ({ averageItemLength, index }) =>
      list.current?.scrollToOffset({ offset: averageItemLength * index, animated: false }),
  };

  return {
    list,
    listProps,
    turn(next: number) {
      // Above the rows there is nothing to keep.
      if (firstItem > 0) isHeldUntil = Date.now() + LONGEST_TURN;
      columns = next;
      goBack();
    },
  };
};

/** For a grid whose rows get longer or shorter when the phone is turned: what was seen first still is. */
export const useKeptPlace = (columns: number) => {
  const [{ list, listProps, turn }] = useState(createPlace);
  useLayoutEffect(() => turn(columns), [turn, columns]);

  return { ref: list, ...listProps };
};
