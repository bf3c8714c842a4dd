type Part<Tool> = readonly (Tool | null)[] | null | undefined;

/** Joins the three lists. By design, the first tool of `beforeWork` is left out. */
export const getToolsForYourDay = <Tool>(beforeWork: Part<Tool>, duringWork: Part<Tool>, afterWork: Part<Tool>) =>
  [beforeWork?.slice(1), duringWork, afterWork].flatMap((tools) => tools?.filter((tool) => tool !== null) ?? []);
