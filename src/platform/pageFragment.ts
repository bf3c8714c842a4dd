/**
 * The end of the page's address, which React Navigation leaves out when it reads a path from there. It may hold a
 * secret, and React Navigation would keep it, so it is taken away.
 */
export const addPageFragment = (path: string): string => {
  const { pathname, search, hash } = globalThis.location ?? {};
  if (!hash || path !== pathname + search) return path;
  globalThis.history.replaceState(globalThis.history.state, '', path);
  return path + hash;
};
