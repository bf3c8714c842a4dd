import { appLifecycleState } from './appLifecycleState';
import type { ApolloCacheFile } from './contract';
import { openFileStore } from './openFileStore';
import { openPrefixedStorage } from './openPrefixedStorage';

const PATH = 'cache';
const files = openFileStore<string>('tevoli');

/**
 * Storage key of the cache file’s version, which is a random value that changes with each sign-in and logout. A browser
 * window with an older version still contains the previous user’s data, so it must not write to the cache file.
 */
const VERSION_KEY = 'mark';
const storage = openPrefixedStorage('cache');
let knownVersion: string | null = null;

const isOutdated = () => storage.get(VERSION_KEY) !== knownVersion;

const changeVersion = () => {
  const version = String(Math.random());
  // `set` must run first, because it throws if the storage is full. If `knownVersion` differed from the stored version,
  // this window could no longer change the cache file.
  storage.set(VERSION_KEY, version);
  knownVersion = version;
};

/**
 * Storage key for a copy of the cache. The browser may close a page in the background before the page has finished
 * writing the cache file. The copy is safe from this, because it is written synchronously.
 */
const COPY_KEY = 'copy';

const saveCopy = (text: string) => {
  try {
    storage.set(COPY_KEY, text);
  } catch {
    // The text is too large for the storage. The older copy must be removed, or `read` would restore it.
    storage.remove(COPY_KEY);
  }
};

let writes = 0;

const write = async (text: string) => {
  const number = ++writes;
  if (appLifecycleState.current() !== 'active') saveCopy(text);
  await files.write(PATH, text);
  if (number === writes) storage.remove(COPY_KEY);
};

export const apolloCacheFile: ApolloCacheFile = {
  async read() {
    knownVersion = storage.get(VERSION_KEY);
    return storage.get(COPY_KEY) ?? (await files.read(PATH)) ?? null;
  },
  async write(text) {
    if (!isOutdated()) await write(text);
  },
  async writeAndBlockOtherWriters(text) {
    // Deletes the copy of the cache to free space, because `changeVersion` throws if the browser's storage is full.
    storage.remove(COPY_KEY);
    changeVersion();
    await write(text);
    // A window that was opened during the write has read the old file. Changing the version again prevents this window
    // from writing the old data back.
    changeVersion();
  },
  onBlockedByOtherWindow: (listener) => storage.onChangeInOtherWindow(VERSION_KEY, listener),
  async remove() {
    if (isOutdated()) return;
    storage.remove(COPY_KEY);
    await files.remove(PATH);
  },
};
