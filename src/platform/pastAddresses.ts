let arrive: (() => void) | undefined;

/** Has to come before React Navigation listens, which would open the screen of the address. */
export const watchAddresses = (): void =>
  globalThis.addEventListener?.('popstate', (event) => {
    if (!arrive) return;
    event.stopImmediatePropagation();
    arrive();
  });

const { navigation } = globalThis as { navigation?: Navigation };

const getPath = ({ url }: NavigationHistoryEntry) => url?.replace(/[?#].*/s, '');

/**
 * A reload shows the same screen for several addresses in a row. It belongs to the first of them, or the next steps back
 * would change nothing. Has to come before React Navigation reads the address.
 */
export const leaveRepeatedAddresses = async (): Promise<void> => {
  const current = navigation?.currentEntry;
  if (!navigation || !current) return;
  const past = navigation.entries().slice(0, current.index);
  const isOther = (entry: NavigationHistoryEntry) => !entry.sameDocument || getPath(entry) !== getPath(current);
  const first = past[past.findLastIndex(isOther) + 1];
  // It fails when the person goes elsewhere meanwhile.
  if (first) await navigation.traverseTo(first.key).finished?.catch(() => undefined);
};

/**
 * Has the browser's way back lead out of the app, and not through the addresses of before. None can be taken back, but
 * from the first of them on they are replaced. Older browsers keep them.
 */
export const forgetPastAddresses = async (): Promise<void> => {
  const first = navigation?.entries().find(({ sameDocument }) => sameDocument);
  if (!navigation || !first || first.key === navigation.currentEntry?.key) return;

  const arrival = new Promise<void>((resolve) => {
    arrive = resolve;
  });
  try {
    await navigation.traverseTo(first.key).finished;
    await arrival;
    // Without React Navigation's mark it counts as the first address of a page.
    globalThis.history.replaceState(null, '');
  } catch {
    // The person has gone elsewhere meanwhile.
  }
  arrive = undefined;
};
