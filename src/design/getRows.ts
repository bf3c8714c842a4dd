/** Several items side by side or below each other, which a list draws as one. */
export const getRows = <Item>(items: readonly Item[], length: number) =>
  Array.from({ length: Math.ceil(items.length / length) }, (_, row) => items.slice(row * length, (row + 1) * length));
