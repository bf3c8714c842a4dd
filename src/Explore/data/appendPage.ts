interface Connection {
  edges: readonly ({ cursor: string | null } | null)[] | null;
  pageInfo: unknown;
}

/** Appends a page to a paginated list. Ignores a page that the list already contains. */
export const appendPage = <List extends Connection>(list: List | null, page: List | null | undefined) => {
  const last = page?.edges?.at(-1);
  if (!list || !page?.edges || !last || last.cursor === list.edges?.at(-1)?.cursor) return list;
  return { ...list, edges: [...(list.edges ?? []), ...page.edges], pageInfo: page.pageInfo };
};
