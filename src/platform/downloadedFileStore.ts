import { openFileStore } from './openFileStore';

/** Downloaded files in a browser. The keys are the paths of the files. */
export const downloadedFileStore = openFileStore<Blob>('tevoli-files');

const FILE_SCHEME = 'file://';

/**
 * Converts a "file://" URL, which browsers can't load, to an object URL. The caller must revoke the object URL. Other
 * URLs are returned unchanged.
 */
export const convertFileUrlToObjectUrl = async (url: string): Promise<string> => {
  if (!url.startsWith(FILE_SCHEME)) return url;
  const file = await downloadedFileStore.read(url.slice(FILE_SCHEME.length));
  // Uses an empty file if the file is missing. Playback then fails, as on a phone.
  return URL.createObjectURL(file ?? new Blob());
};
