// These functions do nothing on phones. Only a browser has a URL and can reload the page.

export const restoreEmailedTokenInPath = (path: string): string => path;

export const deleteEmailedToken = (): void => undefined;
