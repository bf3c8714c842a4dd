import type { MessageChunk } from '../../state/messages';

/** A "&quot;" that is in the text already must not end up as a quotation mark. */
const encode = (card: object) => JSON.stringify(card).replaceAll('&quot;', '\\u0026quot;').replaceAll('"', '&quot;');

const componentNames = { content_card: 'ContentCard', category_card: 'CategoryCard' } as const;

/** One Markdown text, in which each card is a block of its own. */
export const chunksToSource = (chunks: readonly MessageChunk[]) =>
  chunks
    .map((chunk) =>
      chunk.type === 'text' ? chunk.value : `\n\n<${componentNames[chunk.type]} data="${encode(chunk.card)}" />\n\n`,
    )
    .join('');
