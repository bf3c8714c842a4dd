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
  /** Until then a turned page is led back to its first item, unless that is seen before. */
  let isBackBy = 0;

  // Above the rows there is nothing to keep.
  const goBack = () => {
    if (Date.now() > isBackBy || firstItem === 0) return;
    list.current?.scrollToIndex({ index: Math.floor(firstItem / columns), animated: false });
  };

  const listProps: ListProps = {
    // A turned page moves before its rows are arranged anew, which mustn't count.
    viewabilityConfig: { itemVisiblePercentThreshold: 50, minimumViewTime: 250 },
    onViewableItemsChanged({ viewableItems }) {
      const rows = viewableItems.map(({ index }) => index);
      const isBack = rows.includes(Math.floor(firstItem / columns));
      if (!isBack && Date.now() < isBackBy) {
        goBack();
        return;
      }
      isBackBy = 0;
      const [firstRow] = rows;
      // Behind another screen none is seen. A row that is still the first keeps its item, or each turn would lose a few.
      if (typeof firstRow === 'number' && firstRow !== Math.floor(firstItem / columns)) firstItem = firstRow * columns;
    },
    onScrollBeginDrag: () => {
      isBackBy = 0;
    },
    // Until a row has been drawn, its place is a guess.
    onContentSizeChange: goBack,
    onScrollToIndexFailed: ({ averageItemLength, index }) =>
      list.current?.scrollToOffset({ offset: averageItemLength * index, animated: false }),
  };

  return {
    list,
    listProps,
    turn(next: number) {
      if (firstItem > 0) isBackBy = Date.now() + LONGEST_TURN;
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
