import type { NormalizedCacheObject, StoreObject } from '@apollo/client';

import { logException } from '@/app/logging';
import { appLife } from '@/platform/appLife';
import { cacheFile } from '@/platform/cacheFile';
import { device } from '@/platform/device';
import { keyValueStore } from '@/platform/keyValueStore';
import { isScrolling } from '@/platform/scrolling';
import { settleDownloads } from '@/Shorts/core';

import { cache, getObjectsToPersist } from './cache';

const PAUSE = 1000;

/** In characters. Nothing else ever leaves the cache, and each start reads the whole copy. */
const LIMIT = 4_000_000;

/** Stands in each copy, and is another one for each session. */
let owner = '';

const extract = () => ({ owner, ...cache.extract() });

let timer: ReturnType<typeof setTimeout> | undefined;
let lastWrite: Promise<void> | undefined;

/** At once, whatever else is being written: a browser's page may be about to close. */
const store = (write: () => Promise<void>): Promise<void> => {
  clearTimeout(timer);
  timer = undefined;
  const current = write()
    .catch(logException)
    .finally(() => {
      if (lastWrite === current) lastWrite = undefined;
    });
  lastWrite = current;
  return current;
};

const save = (write: (text: string) => Promise<void>) => {
  const text = JSON.stringify(extract());
  return store(() => write(text));
};

/** Stores the cache at once, for what must not be lost even if the app ends in this second. */
export const saveCache = () => save((text) => cacheFile.write(text));

/** Who signed out last. The app may end before their copy has been replaced. */
const LAST_OWNER = 'last-cache-owner';

const take = async (text: string) => {
  try {
    await cacheFile.take(text);
  } catch (error) {
    // The older copy is of somebody who has left, and the next start would greet them.
    await cacheFile.remove().catch(logException);
    throw error;
  }
};

/** The same when somebody has come or gone: what the other windows of a browser hold is of no use any more. */
export const saveNewSession = () => {
  owner = device.uuid();
  return save(take);
};

/** Has the next start find nobody signed in, whatever is stored until then. */
export const forgetAtNextStart = () => keyValueStore.set(LAST_OWNER, owner);

export const saveSignOut = () => {
  void forgetAtNextStart().catch(logException);
  return saveNewSession();
};

/** Writes out so many records at a time, since all of them together would hold up a frame. */
const PART = 100;

const saveInParts = () => {
  // What changes from now on replaces its record, and leaves this one as it is.
  const records = Object.entries(extract());
  const parts: string[] = [];

  const writeOut = () => {
    if (isScrolling()) {
      timer = setTimeout(writeOut, PAUSE);
      return;
    }
    parts.push(JSON.stringify(Object.fromEntries(records.splice(0, PART))).slice(1, -1));
    if (records.length > 0) timer = setTimeout(writeOut);
    else void store(() => cacheFile.write(`{${parts.join(',')}}`));
  };
  writeOut();
};

/** Changes come in swarms, and each copy is the whole cache: it is made when they are over. */
const saveChanges = () => {
  cache.onChange = () => {
    clearTimeout(timer);
    timer = setTimeout(saveInParts, PAUSE);
  };
  appLife.onChange((life) => {
    // What is still being written may not be done before a browser's page has closed.
    if (life !== 'active' && (timer !== undefined || lastWrite)) void saveCache();
  });
};

interface StoredCache {
  owner?: string;
  ROOT_QUERY?: { app?: StoreObject & { authenticated?: boolean } };
}

const restore = (text: string, lastOwner: string | null) => {
  const { owner: storedOwner = '', ...stored }: StoredCache & NormalizedCacheObject = JSON.parse(text);
  owner = storedOwner;
  const app = stored.ROOT_QUERY?.app;
  // An older version wrote the second when it ended in the middle of a logout, whose last step emptied the cache.
  if (owner === lastOwner || app?.authenticated === false) {
    cache.restore(getObjectsToPersist(stored));
    owner = device.uuid();
    void saveCache();
  } else if (text.length > LIMIT) {
    cache.restore({ ...getObjectsToPersist(stored), ROOT_QUERY: { __typename: 'Query', app } });
  } else {
    cache.restore(stored);
  }
};

/** Brings back what was there when the app was last used, and keeps the stored copy up to date from now on. */
export const initializeCache = async (): Promise<void> => {
  try {
    const [text, lastOwner] = await Promise.all([cacheFile.read(), keyValueStore.get(LAST_OWNER).catch(() => null)]);
    if (text !== null) restore(text, lastOwner);
  } catch (error) {
    // A damaged copy would fail at every start. The server has it all.
    await cacheFile.remove();
    throw error;
  } finally {
    // Not before, or a slow read would find the still empty cache stored over the copy.
    saveChanges();
    settleDownloads(cache);
  }
};
