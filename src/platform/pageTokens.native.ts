// These functions are needed only in a browser, where the user can reload the page.

export const restoreLinkTokenInPathAfterReload = (path: string): string => path;

export const deleteSavedLinkToken = (): void => undefined;
