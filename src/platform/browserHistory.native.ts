// These functions do nothing on phones. Only a browser keeps a history of pages.
export const interceptPopstateEvents = (): void => undefined;

export const goBackToFirstEntryOfCurrentScreen = async (): Promise<void> => undefined;

export const clearBackHistory = async (): Promise<void> => undefined;
