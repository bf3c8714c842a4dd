/**
 * The end of the page's address, which the navigation library leaves out when it reads a path from there. It may hold a
 * secret, so it is taken away: the library puts back what belongs to the screen.
 */
export const addPageFragment = (path: string): string => {
  const { pathname, search, hash } = globalThis.location ?? {};
  if (!hash || path !== pathname + search) return path;
  globalThis.history.replaceState(globalThis.history.state, '', path);
  return path + hash;
};

/** The library puts the page's fragment back by itself while the screen stays, and the path must not bring it again. */
export const dropPageFragment = (path: string): string => {
  const { pathname, hash } = globalThis.location ?? {};
  return hash && path === pathname + hash ? pathname : path;
};
