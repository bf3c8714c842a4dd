/**
 * Adds the fragment of the browser's URL to the path, because React Navigation omits it. Removes the fragment from the
 * URL, because it may contain a secret.
 */
export const appendBrowserUrlFragment = (path: string): string => {
  const { pathname, search, hash } = globalThis.location ?? {};
  if (!hash || path !== pathname + search) return path;
  globalThis.history.replaceState(globalThis.history.state, '', path);
  return path + hash;
};
