// These functions are needed only in a browser, where the user can reload the page.

export const restoreFormTokenAfterReload = (path: string): string => path;

export const deleteSavedFormToken: () => void = () => undefined;
