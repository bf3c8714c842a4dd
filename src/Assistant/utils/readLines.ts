const LINE_FEED = 10;

export const textDecoder = (bytes: Uint8Array): string => new TextDecoder('utf-8', { fatal: true }).decode(bytes);

const concatenate = (first: Uint8Array, second: Uint8Array) => {
  const result = new Uint8Array(first.length + second.length);
  result.set(first);
  result.set(second, first.length);
  return result;
};

/** Yields the lines one by one, so that the lines before an invalid line are still processed. */
const getLines = function* (bytes: Uint8Array) {
  for (let start = 0; start < bytes.length;) {
    const lineFeed = bytes.indexOf(LINE_FEED, start);
    const end = lineFeed === -1 ? bytes.length : lineFeed;
    const line = textDecoder(bytes.subarray(start, end));
    if (line.trim()) yield line;
    start = end + 1;
  }
};

/**
 * Splits a streamed response into lines. Calls `onLines` after each chunk with its complete lines, because a chunk may
 * end in the middle of a line or a character.
 */
export const readLines = async (body: ReadableStream<Uint8Array>, onLines: (lines: Iterable<string>) => void) => {
  const reader = body.getReader();
  let rest = new Uint8Array();

  try {
    for (let chunk = await reader.read(); !chunk.done; chunk = await reader.read()) {
      const end = chunk.value.lastIndexOf(LINE_FEED) + 1;
      if (end > 0) {
        onLines(getLines(concatenate(rest, chunk.value.subarray(0, end))));
        rest = new Uint8Array();
      }
      rest = concatenate(rest, chunk.value.subarray(end));
    }
    onLines(getLines(rest));
  } catch (error) {
    reader.cancel().catch(() => undefined);
    throw error;
  }
};
