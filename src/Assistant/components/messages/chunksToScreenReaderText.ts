import type { MessageChunk } from '../../state/messages';
import { getLinkDefinitionNames, splitMarkdownBlocks } from '../markdown/blocks';

const toPlainText = (text: string) =>
  splitMarkdownBlocks(text)
    .filter((block) => getLinkDefinitionNames(block).length === 0)
    .join('\n\n')
    .replace(/\](\([^)]*\)|\[[^\]]*\])|[[\]*_#`\\]/g, '');

export const chunksToScreenReaderText = (chunks: readonly MessageChunk[]) =>
  chunks.map((chunk) => (chunk.type === 'text' ? toPlainText(chunk.value) : chunk.card.title)).join(' ');
