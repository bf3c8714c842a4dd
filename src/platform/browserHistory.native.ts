// These functions do nothing on phones. Only a browser keeps a history of pages.
export const watchBrowserHistory = (): void => undefined;

export const skipHistoryEntriesOfSameScreen = async (): Promise<void> => undefined;

export const clearBackHistory = async (): Promise<void> => undefined;
