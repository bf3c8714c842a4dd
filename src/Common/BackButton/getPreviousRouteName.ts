interface Route {
  name: string;
  state?: State;
}

interface State {
  index?: number;
  routes: readonly Route[];
}

const getFocusedName = ({ name, state }: Route): string | undefined => {
  if (!state) return name;
  const focused = state.index === undefined ? undefined : state.routes[state.index];
  return focused && getFocusedName(focused);
};

export const getPreviousRouteName = ({ index, routes }: { index: number; routes: readonly Route[] }) => {
  if (index === 0) return routes[0]?.name;
  const previous = routes[index - 1];
  return previous && (getFocusedName(previous) ?? previous.name);
};
