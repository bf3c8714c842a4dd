/** Stands for a component in the text, such as a card. */
export interface ComponentTag {
  componentName: string;
  /** As written. */
  componentProps: Record<string, string>;
}

const TAG = /^\s*<([A-Z]\w*)((?:\s+[\w-]+="[^"]*")*)\s*\/>\s*$/;
const LIST_ITEM = /^\s*([-*+]|\d+[.)])\s/m;
/** More of a list, or what may still become that. */
const LIST_GOES_ON = /^(\s|[-*+](\s|$)|\d+([.)]|$))/;

/** Undefined for any other block. */
export const readComponentTag = (block: string): ComponentTag | undefined => {
  const [, componentName, attributes = ''] = TAG.exec(block) ?? [];
  if (!componentName) return undefined;
  const pairs = [...attributes.matchAll(/([\w-]+)="([^"]*)"/g)].map(([, name = '', value = '']) => [name, value]);
  return { componentName, componentProps: Object.fromEntries(pairs) };
};

const DEFINITION = /^ {0,3}\[(?!\^)([^\]]+)\]:/;

const hasOpenFence = (block: string) => (block.match(/^\s*(```|~~~)/gm) ?? []).length % 2 === 1;

/** Whether Markdown reads both as one, in spite of the empty line between them. */
const belongTogether = (block: string, next: string) =>
  hasOpenFence(block) || (LIST_ITEM.test(block) && LIST_GOES_ON.test(next));

/** Cuts a text where parts of it can be read alone, so that only the last one is read again while it grows. */
export const splitBlocks = (source: string): string[] => {
  const blocks: string[] = [];
  for (const part of source.split(/\n\s*\n/)) {
    const last = blocks.at(-1);
    if (!part.trim()) continue;
    if (last && !readComponentTag(part) && !readComponentTag(last) && belongTogether(last, part)) {
      blocks[blocks.length - 1] = `${last}\n\n${part}`;
    } else {
      blocks.push(part);
    }
  }
  return blocks;
};

const readDefinitions = (block: string) => {
  const lines = block.split('\n');
  return lines.every((line) => DEFINITION.test(line)) ? lines : [];
};

/**
 * Gives each block the addresses of the links in it that only name theirs, which stand in a block of their own. Nothing
 * is left of that one.
 */
export const resolveReferences = (blocks: readonly string[]): readonly string[] => {
  const definitions = blocks.flatMap(readDefinitions);
  if (definitions.length === 0) return blocks;
  return blocks.map((block) => {
    if (readComponentTag(block)) return block;
    if (readDefinitions(block).length > 0) return '';
    const text = block.toLowerCase();
    const named = definitions.filter((line) => text.includes(`[${DEFINITION.exec(line)?.[1]?.toLowerCase()}]`));
    return named.length > 0 ? `${named.join('\n')}\n\n${block}` : block;
  });
};
