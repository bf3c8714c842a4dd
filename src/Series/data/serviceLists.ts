/** The service's lists may be missing, and may hold gaps. */
export const withoutGaps = <Item>(list: readonly Item[] | null | undefined) =>
  (list ?? []).filter((item): item is NonNullable<Item> => item !== null);

/** Days and segments come in any order, and are followed in this one. */
export const inOrder = <Item extends { orderNo: number | null }>(list: readonly (Item | null)[] | null | undefined) =>
  withoutGaps(list).sort((one, other) => (one.orderNo ?? 0) - (other.orderNo ?? 0));
