/** Over a slow line a number comes late, and is still worth more than an error. */
export const patience = { timeout: 30_000, repeatEvery: 5000 };
