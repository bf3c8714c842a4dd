import { startTransition, useEffect, useState } from 'react';
import { type CellRendererProps, View } from 'react-native';

interface Rows {
  /** So many are there at once. */
  first: number;
  /** Roughly that of a row, whose place it keeps. */
  height: number;
}

/** Draws one row after the other, each with a frame of its own. */
const createTurns = () => {
  const waiting = new Set<() => void>();
  let drawn: (() => void) | undefined;

  const drawNext = () => {
    if (drawn) return;
    [drawn] = waiting;
    if (drawn) startTransition(drawn);
  };

  /** The row that asks ends its turn when it is there, or gone. */
  return (draw: () => void) => {
    waiting.add(draw);
    drawNext();
    return () => {
      waiting.delete(draw);
      if (draw !== drawn) return;
      drawn = undefined;
      requestAnimationFrame(drawNext);
    };
  };
};

const createCell = ({ first, height }: Rows) => {
  const heights = new Map<string, number>();
  const drawInTurn = createTurns();

  return function DeferredCell<Item>({ cellKey, index, onLayout, children, ...props }: CellRendererProps<Item>) {
    const [isDrawn, setIsDrawn] = useState(index < first);
    useEffect(() => (isDrawn ? undefined : drawInTurn(() => setIsDrawn(true))), [isDrawn]);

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
