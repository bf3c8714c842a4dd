// These functions are needed only in a browser, where the user can reload the page.

export const addTokenToPathAfterReload = (path: string): string => path;

export const forgetLinkToken: () => void = () => undefined;
