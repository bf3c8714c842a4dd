// A phone has no such way back.
export const watchAddresses = (): void => undefined;

export const leaveRepeatedAddresses: () => Promise<void> = async () => undefined;

export const forgetPastAddresses: () => Promise<void> = async () => undefined;
