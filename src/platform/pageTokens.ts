/** Of the links whose screens are filled in. */
const TOKEN = /[?&](registration|password)Token=/;
const KEY = 'link-with-token';

let isStart = true;

const isReload = () => {
  const [loading] = globalThis.performance?.getEntriesByType?.('navigation') ?? [];
  return loading instanceof PerformanceNavigationTiming && loading.type === 'reload';
};

const getPathname = (path: string) => path.replace(/[?#].*/s, '');

/**
 * The path that a page was opened with, also after a reload: a link's token is gone from the address by then. It's kept as
 * long as the browser's tab shows its screen.
 */
export const restoreToken = (path: string): string => {
  const { sessionStorage } = globalThis;
  if (!sessionStorage) return path;
  const kept = isStart && isReload() ? sessionStorage.getItem(KEY) : null;
  isStart = false;
  if (kept && getPathname(kept) === getPathname(path)) return kept;
  if (TOKEN.test(path)) sessionStorage.setItem(KEY, path);
  else sessionStorage.removeItem(KEY);
  return path;
};

/** Whoever comes next must not get at it. */
export const forgetToken = (): void => globalThis.sessionStorage?.removeItem(KEY);
