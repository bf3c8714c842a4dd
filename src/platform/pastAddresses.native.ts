// These functions are needed only in a browser, which keeps a history of pages.
export const watchBrowserHistory = (): void => undefined;

export const skipRepeatedBrowserHistoryAfterReload = async (): Promise<void> => undefined;

export const preventBackToEarlierScreensInBrowser = async (): Promise<void> => undefined;
