/** The end of the page's address, which the navigation library leaves out when it reads a path from there. */
export const addPageFragment = (path: string): string => {
  const { pathname, search, hash } = globalThis.location ?? {};
  // When only a screen's parameters change, the library adds the fragment once more.
  return hash && path === pathname + search ? path + hash.replace(/.*#/, '#') : path;
};
