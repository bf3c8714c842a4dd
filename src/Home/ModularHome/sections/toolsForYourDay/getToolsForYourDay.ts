type Part<Tool> = readonly (Tool | null)[] | null | undefined;

/** Joins the three lists of tools. The Home tab never shows the first tool of the `beforeWork` list. */
export const getToolsForYourDay = <Tool>(beforeWork: Part<Tool>, duringWork: Part<Tool>, afterWork: Part<Tool>) =>
  [beforeWork?.slice(1), duringWork, afterWork].flatMap((tools) => tools?.filter((tool) => tool !== null) ?? []);
