/** In a browser what is kept survives the page; elsewhere it lasts as long as the process. */
const createMemory = () => {
  const texts = new Map<string, string>();
  return {
    getItem: (key: string) => texts.get(key) ?? null,
    setItem: (key: string, value: string) => void texts.set(key, value),
    removeItem: (key: string) => void texts.delete(key),
    keys: () => [...texts.keys()],
  };
};

const createBrowserStorage = (storage: Storage) => ({
  getItem: (key: string) => storage.getItem(key),
  setItem: (key: string, value: string) => storage.setItem(key, value),
  removeItem: (key: string) => storage.removeItem(key),
  keys: () => Object.keys(storage),
});

// A newer Node has a `localStorage` too, which warns or throws when touched.
const storage = typeof document === 'undefined' ? createMemory() : createBrowserStorage(localStorage);

/** A place of its own: no other place sees its keys. */
export const openPlace = (name: string) => {
  const prefix = `${name}/`;
  return {
    get: (key: string) => storage.getItem(prefix + key),
    set: (key: string, value: string) => storage.setItem(prefix + key, value),
    remove: (key: string) => storage.removeItem(prefix + key),
    keys: () =>
      storage
        .keys()
        .filter((key) => key.startsWith(prefix))
        .map((key) => key.slice(prefix.length)),
    /** Tells what another window of the browser has changed. */
    onForeignChange(key: string, tell: () => void) {
      const listen = (event: StorageEvent) => {
        if (event.key === prefix + key) tell();
      };
      globalThis.addEventListener?.('storage', listen);
      return () => globalThis.removeEventListener?.('storage', listen);
    },
  };
};
