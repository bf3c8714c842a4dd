// These functions do nothing on phones. Only a browser has a URL and can reload the page.

export const restoreUrlTokenAfterReload = (path: string): string => path;

export const deleteSavedUrlToken = (): void => undefined;
