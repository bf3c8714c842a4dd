/** For `useSyncExternalStore`. A change is a function of the present state, so none takes back another. */
export const createStore = <State extends object>(initial: State) => {
  let state = initial;
  const watchers = new Set<() => void>();

  return {
    read: () => state,
    change(getChanges: (state: State) => Partial<State>) {
      state = { ...state, ...getChanges(state) };
      for (const tell of watchers) tell();
    },
    watch(tell: () => void) {
      watchers.add(tell);
      return () => void watchers.delete(tell);
    },
  };
};
