import type { CacheFile } from './contract';

const KEY = 'cache';

const settled = <Result>(request: IDBRequest<Result>) =>
  new Promise<Result>((resolve, reject) => {
    request.onsuccess = () => resolve(request.result);
    request.onerror = () => reject(request.error);
  });

let database: Promise<IDBDatabase> | undefined;

const openDatabase = () => {
  const request = indexedDB.open('tevoli');
  request.onupgradeneeded = () => request.result.createObjectStore('files');
  return settled(request);
};

const openFiles = async (mode: IDBTransactionMode) => {
  database ??= openDatabase();
  return (await database).transaction('files', mode).objectStore('files');
};

const inBrowser: CacheFile = {
  read: async () => (await settled<string | undefined>((await openFiles('readonly')).get(KEY))) ?? null,
  write: async (text) => void (await settled((await openFiles('readwrite')).put(text, KEY))),
  remove: async () => settled((await openFiles('readwrite')).delete(KEY)),
};

const createInMemory = (): CacheFile => {
  let file: string | null = null;
  return {
    read: async () => file,
    write: async (text) => void (file = text),
    remove: async () => void (file = null),
  };
};

export const cacheFile = typeof indexedDB === 'undefined' ? createInMemory() : inBrowser;
