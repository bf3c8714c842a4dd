import { parser, RuleType } from 'markdown-to-jsx/native';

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

const hasOpenFence = (block: string) => (block.match(/^\s*(```|~~~)/gm) ?? []).length % 2 === 1;

/** Whether Markdown reads both as one, in spite of the empty line between them. */
const belongTogether = (block: string, next: string) =>
  hasOpenFence(block) || (LIST_ITEM.test(block) && LIST_GOES_ON.test(next));

/** To markdown-to-jsx any word after "[name]:" is an address, and it shows nothing of it. */
const WORD_IN_BRACKETS =
  /^([^\S\n]*(?:[-*+]|\d+[.)])?[^\S\n]*)\[(?=[^\]\n]+\]:(?!\s*<?(?:https?:|mailto:|tel:|tevoli:|[/#])))/gm;

/** Cuts a text where parts of it can be read alone, so that only the last one is read again while it grows. */
export const splitBlocks = (source: string): string[] => {
  const blocks: string[] = [];
  for (const part of source.replace(WORD_IN_BRACKETS, '$1\\[').split(/\n\s*\n/)) {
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

/** The names that links have for the addresses in a block which has nothing else. */
export const readAddressNames = (block: string): string[] => {
  // Most blocks needn't be read for it.
  if (!/^ {0,3}\[(?!\^)[^\]]+\]:/.test(block)) return [];
  const [addresses, ...others] = parser(block);
  return addresses?.type === RuleType.refCollection && others.length === 0 ? Object.keys(addresses.refs) : [];
};

/**
 * Gives each block the addresses of the links in it that only name theirs, which stand in a block of their own. Nothing
 * is left of that one.
 */
export const resolveReferences = (blocks: readonly string[]): readonly string[] => {
  const named = new Map(blocks.map((block) => [block, readAddressNames(block)]));
  return blocks.map((block) => {
    if (readComponentTag(block)) return block;
    if (named.get(block)?.length) return '';
    const text = block.toLowerCase();
    const addresses = [...named].filter(([, names]) => names.some((name) => text.includes(`[${name}]`)));
    return [...addresses.map(([source]) => source), block].join('\n\n');
  });
};
