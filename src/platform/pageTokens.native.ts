// A phone has nothing to reload.

export const restoreToken = (path: string): string => path;

export const forgetToken: () => void = () => undefined;
