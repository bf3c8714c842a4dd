import { inEachSession } from '@/state/session';

const getChange = inEachSession(() => ({ settle: async () => {} }));

/** To be told before anything that ends the token and brings a new one. `settle` finds out how it ended. */
export const beginTokenChange = (settle: () => Promise<void>) => {
  let end: Promise<void> | undefined;
  // What finds it out may be refused too, and would ask for it again and again.
  getChange().settle = () => (end ??= settle());
};

/** Until the new token is stored, if there is to be one. */
export const waitForTokenChange = () => getChange().settle();
