import { openFileStore } from './fileStore';

/** What a browser has in place of a phone's documents, by path. */
export const storedFiles = openFileStore<Blob>('tevoli-files');

const PHONE_SCHEME = 'file://';

/** A browser loads no "file://". Whoever got the address revokes it, which other addresses don't mind. */
export const getLoadableAddress = async (url: string): Promise<string> => {
  if (!url.startsWith(PHONE_SCHEME)) return url;
  const file = await storedFiles.read(url.slice(PHONE_SCHEME.length));
  // An empty one fails to play, as a missing one does on a phone.
  return URL.createObjectURL(file ?? new Blob());
};
