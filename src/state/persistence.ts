import { logException } from '@/app/logging';
import { appLife } from '@/platform/appLife';
import { cacheFile } from '@/platform/cacheFile';

import { cache } from './cache';

const PAUSE = 1000;

let timer: ReturnType<typeof setTimeout> | undefined;
let lastWrite: Promise<void> = Promise.resolve();

/** Stores the cache at once, for what must not be lost even if the app ends in this second. */
export const saveCache = () => {
  clearTimeout(timer);
  timer = undefined;
  const text = JSON.stringify(cache.extract());
  lastWrite = lastWrite.then(() => cacheFile.write(text)).catch(logException);
};

/** Changes come in swarms, and each copy is the whole cache. */
const saveChanges = () => {
  cache.onChange = () => {
    timer ??= setTimeout(saveCache, PAUSE);
  };
  appLife.onChange((life) => {
    if (life !== 'active' && timer !== undefined) saveCache();
  });
};

const restore = async (text: string) => {
  try {
    cache.restore(JSON.parse(text));
  } catch (error) {
    // A damaged copy would fail at every start. The server has it all.
    logException(error);
    await cacheFile.remove();
  }
};

/** Brings back what was there when the app was last used, and keeps the stored copy up to date from now on. */
export const initializeCache = async (): Promise<void> => {
  saveChanges();
  const text = await cacheFile.read();
  if (text !== null) await restore(text);
};
