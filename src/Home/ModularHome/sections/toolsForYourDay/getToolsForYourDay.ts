type Part<Tool> = readonly (Tool | null)[] | null | undefined;

/** The tools of a day in their order. The first one before work is never among them. */
export const getToolsForYourDay = <Tool>(beforeWork: Part<Tool>, duringWork: Part<Tool>, afterWork: Part<Tool>) =>
  [beforeWork?.slice(1), duringWork, afterWork].flatMap((tools) => tools?.filter((tool) => tool !== null) ?? []);
