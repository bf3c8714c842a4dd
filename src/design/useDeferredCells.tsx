import { startTransition, useEffect, useState } from 'react';
import { type CellRendererProps, View } from 'react-native';

import { ListCell } from '@/platform/ListCell';

interface Rows {
  /** So many are there at once. */
  first: number;
  /** Roughly that of a row, which keeps the place of those to come until one has been drawn. */
  height: number;
}

/** Draws one row after the other, each with a frame of its own. */
const createTurns = () => {
  const present = new Set<number>();
  const waiting = new Map<number, () => void>();
  let drawn: number | undefined;

  const drawNext = () => {
    if (drawn !== undefined) return;
    // A list keeps as much above the view as below it, and what is seen comes first.
    const middle = (Math.min(...present) + Math.max(...present)) / 2;
    const distance = (index: number) => Math.abs(index - middle);
    const [next] = [...waiting].sort(([one], [other]) => distance(one) - distance(other));
    if (!next) return;
    drawn = next[0];
    startTransition(next[1]);
  };

  return {
    place(index: number) {
      present.add(index);
      return () => void present.delete(index);
    },
    /** The row that asks ends its turn when it is there, or gone. */
    draw(index: number, draw: () => void) {
      waiting.set(index, draw);
      requestAnimationFrame(drawNext);
      return () => {
        waiting.delete(index);
        if (index !== drawn) return;
        drawn = undefined;
        requestAnimationFrame(drawNext);
      };
    },
  };
};

const createCell = ({ first, height }: Rows) => {
  const heights = new Map<string, number>();
  // Rows are mostly alike. Where a place has the height of its row, nothing below moves when that is drawn.
  let latest = height;
  const turns = createTurns();

  return function DeferredCell<Item>({ cellKey, index, onLayout, children, ...props }: CellRendererProps<Item>) {
    const isFirst = index < first;
    const [isDrawn, setIsDrawn] = useState(isFirst);
    // The first ones never go.
    useEffect(() => (isFirst ? undefined : turns.place(index)), [isFirst, index]);
    useEffect(() => (isDrawn ? undefined : turns.draw(index, () => setIsDrawn(true))), [isDrawn, index]);

    return (
      <ListCell
        {...props}
        onLayout={(event) => {
          const { layout } = event.nativeEvent;
          heights.set(cellKey, layout.height);
          if (isDrawn) latest = layout.height;
          onLayout?.(event);
        }}
      >
        {isDrawn ? children : <View style={{ height: heights.get(cellKey) ?? latest }} />}
      </ListCell>
    );
  };
};

/** The cells of a long list, whose rows React then draws between the frames, or they would hold up the scrolling. */
export const useDeferredCells = (rows: Rows) => useState(() => createCell(rows))[0];
