/** The end of the page's address, which the navigation library leaves out when it reads a path from there. */
export const addPageFragment = (path: string): string => {
  const { pathname, search, hash } = globalThis.location ?? {};
  return hash && path === pathname + search ? path + hash : path;
};

/** The library puts the page's fragment back by itself while the screen stays, and the path must not bring it again. */
export const dropPageFragment = (path: string): string => {
  const { pathname, hash } = globalThis.location ?? {};
  return hash && path === pathname + hash ? pathname : path;
};
