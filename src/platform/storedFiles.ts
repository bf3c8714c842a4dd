const NAME = 'files';

const openDatabase = () =>
  new Promise<IDBDatabase>((resolve, reject) => {
    const request = indexedDB.open('tevoli-files');
    request.onupgradeneeded = () => request.result.createObjectStore(NAME);
    request.onsuccess = () => resolve(request.result);
    request.onerror = () => reject(request.error);
  });

let database: Promise<IDBDatabase> | undefined;

/** Done when the transaction is: a full disk shows only then. */
const ask = async <Result>(mode: IDBTransactionMode, createRequest: (files: IDBObjectStore) => IDBRequest<Result>) => {
  database ??= openDatabase();
  const transaction = (await database).transaction(NAME, mode);
  const request = createRequest(transaction.objectStore(NAME));
  return new Promise<Result>((resolve, reject) => {
    transaction.oncomplete = () => resolve(request.result);
    transaction.onabort = () => reject(transaction.error);
  });
};

/** What a browser has in place of a phone's documents, by path. */
export const storedFiles = {
  read: (path: string) => ask<Blob | undefined>('readonly', (files) => files.get(path)),
  write: async (path: string, file: Blob) => void (await ask('readwrite', (files) => files.put(file, path))),
  remove: (path: string) => ask('readwrite', (files) => files.delete(path)),
};

const PHONE_SCHEME = 'file://';

/** A browser loads no "file://". Whoever got the address revokes it, which other addresses don't mind. */
export const getLoadableAddress = async (url: string): Promise<string> => {
  if (!url.startsWith(PHONE_SCHEME)) return url;
  const file = await storedFiles.read(url.slice(PHONE_SCHEME.length));
  // An empty one fails to play, as a missing one does on a phone.
  return URL.createObjectURL(file ?? new Blob());
};
