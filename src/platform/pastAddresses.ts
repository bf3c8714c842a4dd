let arrive: (() => void) | undefined;

/** Has to come before the navigation library listens, which would open the screen of the address. */
export const watchAddresses = (): void =>
  globalThis.addEventListener?.('popstate', (event) => {
    if (!arrive) return;
    event.stopImmediatePropagation();
    arrive();
  });

/**
 * Has the browser's way back lead out of the app, and not through the addresses of before. None can be taken back, but
 * from the first of them on they are replaced. Older browsers keep them.
 */
export const forgetPastAddresses = async (): Promise<void> => {
  const { navigation } = globalThis as { navigation?: Navigation };
  const first = navigation?.entries().find(({ sameDocument }) => sameDocument);
  if (!navigation || !first || first.key === navigation.currentEntry?.key) return;

  const arrival = new Promise<void>((resolve) => {
    arrive = resolve;
  });
  try {
    await navigation.traverseTo(first.key).finished;
    await arrival;
    // Without the library's mark it counts as the first address of a page.
    globalThis.history.replaceState(null, '');
  } catch {
    // The person has gone elsewhere meanwhile.
  }
  arrive = undefined;
};
