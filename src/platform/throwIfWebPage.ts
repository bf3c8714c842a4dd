/** The number of bytes at the start of a downloaded file that `throwIfWebPage` needs. */
export const FILE_START_LENGTH = 100;

/**
 * Throws if the start of a downloaded file looks like HTML. Hotels and other public networks may respond to any request
 * with the status 200 and their own login page.
 */
export const throwIfWebPage = (fileStart: Uint8Array) => {
  if (/^\s*</.test(new TextDecoder().decode(fileStart)))
    throw new Error('The server has sent a web page, not the file.');
};
