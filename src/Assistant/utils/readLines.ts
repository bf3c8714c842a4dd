const LINE_FEED = 10;

/** Fails on what isn't whole UTF-8. */
export const textDecoder = (bytes: Uint8Array): string => new TextDecoder('utf-8', { fatal: true }).decode(bytes);

const join = (one: Uint8Array, other: Uint8Array) => {
  const both = new Uint8Array(one.length + other.length);
  both.set(one);
  both.set(other, one.length);
  return both;
};

const getLines = (bytes: Uint8Array) =>
  textDecoder(bytes)
    .split('\n')
    .filter((line) => line.trim());

/**
 * Hands over the lines of a body as they come, together when they came together. A block may end inside a line, and
 * inside a letter.
 */
export const readLines = async (body: ReadableStream<Uint8Array>, onLines: (lines: string[]) => void) => {
  const reader = body.getReader();
  let rest = new Uint8Array();
  const handOver = (bytes: Uint8Array) => {
    const lines = getLines(bytes);
    if (lines.length > 0) onLines(lines);
  };

  try {
    for (let block = await reader.read(); !block.done; block = await reader.read()) {
      const end = block.value.lastIndexOf(LINE_FEED) + 1;
      if (end > 0) {
        handOver(join(rest, block.value.subarray(0, end)));
        rest = new Uint8Array();
      }
      rest = join(rest, block.value.subarray(end));
    }
    handOver(rest);
  } catch (error) {
    reader.cancel().catch(() => undefined);
    throw error;
  }
};
