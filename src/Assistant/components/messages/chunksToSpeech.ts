import type { MessageChunk } from '../../state/messages';
import { readAddressNames, splitBlocks } from '../markdown/blocks';

const readAloud = (text: string) =>
  splitBlocks(text)
    .filter((block) => readAddressNames(block).length === 0)
    .join('\n\n')
    .replace(/\](\([^)]*\)|\[[^\]]*\])|[[\]*_#`\\]/g, '');

/** The words without their marks, for a screen reader. */
export const chunksToSpeech = (chunks: readonly MessageChunk[]) =>
  chunks.map((chunk) => (chunk.type === 'text' ? readAloud(chunk.value) : chunk.card.title)).join(' ');
