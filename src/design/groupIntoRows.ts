export const groupIntoRows = <Item>(items: readonly Item[], rowLength: number) =>
  Array.from({ length: Math.ceil(items.length / rowLength) }, (_, row) =>
    items.slice(row * rowLength, (row + 1) * rowLength),
  );
