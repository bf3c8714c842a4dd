import type { ServerResponse } from 'node:http';
import { pipeline } from 'node:stream';
import { setTimeout as wait } from 'node:timers/promises';

import type { Fault } from '../../faults';

declare module '../../faults' {
  interface Fault {
    /** Sends a reply of the coach in blocks of so many bytes, wherever they end. */
    blockSize?: number;
  }
}

/** In milliseconds, for a device to receive a block before the next one comes. */
const BETWEEN_BLOCKS = 2;

const cutIntoBlocks = (text: string, size: number) => {
  const bytes = Buffer.from(text);
  return Array.from({ length: Math.ceil(bytes.length / size) }, (_, index) =>
    bytes.subarray(index * size, (index + 1) * size),
  );
};

interface SpokenReply {
  lines: string[];
  /** In milliseconds, between two words, and may change on the way. With 0 from the start they come together. */
  getPause: () => number;
}

export const streamReply = (response: ServerResponse, { lines, getPause }: SpokenReply, { cut, blockSize }: Fault) => {
  const all = lines.join('');
  const text = cut ? all.slice(0, all.length / 2) : all;
  const inTime = getPause() === 0 ? [text] : text.split(/(?<=\n)/);
  const blocks = blockSize ? cutIntoBlocks(text, blockSize) : inTime;

  const speak = async function* () {
    await wait(5 * getPause());
    for (const block of blocks) {
      yield block;
      await wait(blockSize ? BETWEEN_BLOCKS : getPause());
    }
    if (cut) throw new Error('The connection is cut.');
  };
  response.writeHead(200, { 'content-type': 'application/x-ndjson', 'cache-control': 'no-store' });
  pipeline(speak, response, () => {});
};
