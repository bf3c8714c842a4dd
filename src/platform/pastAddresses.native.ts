/** A phone has no such way back. */
export const forgetPastAddresses: () => Promise<void> = async () => undefined;
