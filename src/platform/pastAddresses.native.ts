// These functions are needed only in a browser, which keeps a history of pages.
export const watchBrowserHistory = (): void => undefined;

export const skipRepeatedHistoryEntries: () => Promise<void> = async () => undefined;

export const forgetBrowserHistory: () => Promise<void> = async () => undefined;
