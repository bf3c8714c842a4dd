import { logException } from '@/app/logging';
import { appLife } from '@/platform/appLife';
import { cacheFile } from '@/platform/cacheFile';

import { cache, getObjectsToPersist } from './cache';

const PAUSE = 1000;

let timer: ReturnType<typeof setTimeout> | undefined;
let lastWrite: Promise<void> = Promise.resolve();

/** Stores the cache at once, for what must not be lost even if the app ends in this second. */
export const saveCache = (): Promise<void> => {
  clearTimeout(timer);
  timer = undefined;
  const text = JSON.stringify(cache.extract());
  lastWrite = lastWrite.then(() => cacheFile.write(text)).catch(logException);
  return lastWrite;
};

/** Changes come in swarms, and each copy is the whole cache. */
const saveChanges = () => {
  cache.onChange = () => {
    timer ??= setTimeout(() => void saveCache(), PAUSE);
  };
  appLife.onChange((life) => {
    if (life !== 'active' && timer !== undefined) void saveCache();
  });
};

interface StoredCache {
  ROOT_QUERY?: { app?: { authenticated?: boolean } };
}

const restore = (text: string) => {
  const stored: StoredCache & ReturnType<typeof cache.extract> = JSON.parse(text);
  // The app ended in the middle of a logout, whose last step empties the cache.
  const isLogoutUnfinished = stored.ROOT_QUERY?.app?.authenticated === false;
  cache.restore(isLogoutUnfinished ? getObjectsToPersist(stored) : stored);
};

/** Brings back what was there when the app was last used, and keeps the stored copy up to date from now on. */
export const initializeCache = async (): Promise<void> => {
  saveChanges();
  const text = await cacheFile.read();
  if (text === null) return;
  try {
    restore(text);
  } catch (error) {
    // A damaged copy would fail at every start. The server has it all.
    await cacheFile.remove();
    throw error;
  }
};
