import { useDeferredValue, useState } from 'react';
import { type CellRendererProps, View } from 'react-native';

interface Rows {
  /** So many are there at once. */
  first: number;
  /** Roughly that of a row, whose place it keeps. */
  height: number;
}

const createCell = ({ first, height }: Rows) => {
  const heights = new Map<string, number>();

  return function DeferredCell<Item>({ cellKey, index, onLayout, children, ...props }: CellRendererProps<Item>) {
    const isDrawn = useDeferredValue(true, index < first);

    return (
      <View
        {...props}
        onLayout={(event) => {
          if (isDrawn) heights.set(cellKey, event.nativeEvent.layout.height);
          onLayout?.(event);
        }}
      >
        {isDrawn ? children : <View style={{ height: heights.get(cellKey) ?? height }} />}
      </View>
    );
  };
};

/** The cells of a long list, whose rows React then draws between the frames, or they would hold up the scrolling. */
export const useDeferredCells = (rows: Rows) => useState(() => createCell(rows))[0];
