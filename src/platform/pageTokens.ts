/** Of the links whose screens are filled in. */
const TOKEN = /[?&](registration|password)Token=/;

/**
 * The path that a page was opened with, also after a reload: a link's token is gone from the address by then. It's kept as
 * long as the browser's tab.
 */
export const restoreToken = (path: string): string => {
  const [pathname = ''] = path.split('?');
  if (TOKEN.test(path)) globalThis.sessionStorage?.setItem(pathname, path);
  return globalThis.sessionStorage?.getItem(pathname) ?? path;
};
