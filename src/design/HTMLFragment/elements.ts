import { defaultHTMLElementModels, type Element, HTMLContentModel, HTMLElementModel } from '@native-html/render';

type Child = Element['children'][number];

/** To @native-html/render every "br" is a new line of text. Those between paragraphs get a name of their own. */
export const GAP = 'paragraph-gap';

export const customModels = {
  [GAP]: HTMLElementModel.fromCustomModel({ tagName: GAP, contentModel: HTMLContentModel.block, isVoid: true }),
};

const knownTags = new Set([...Object.keys(defaultHTMLElementModels), GAP]);

export const isTag = (node: Child | Element['parent'], ...names: string[]): node is Element =>
  node !== null && 'name' in node && names.includes(node.name);

const isEmpty = (node: Child) => {
  if ('data' in node) return node.data.trim() === '';
  return isTag(node, GAP, 'p') && node.children.length === 0;
};

const setChildren = (element: Element, children: Child[]) => {
  element.children = children;
  for (const child of children) child.parent = element;
};

/**
 * Each line of a text was made a paragraph, also where a list goes over several. Here its points come out of these
 * again, and what stands between two of them goes to the first.
 */
const gatherItems = (list: Element) => {
  const items: Child[] = [];
  const gather = (node: Child) => {
    const last = items.at(-1);
    if (isTag(node, 'p') && node.children.some((child) => isTag(child, 'li'))) node.children.forEach(gather);
    else if (isTag(node, 'li') || !last || !isTag(last, 'li')) items.push(node);
    else setChildren(last, [...last.children, node]);
  };
  list.children.filter((node) => !isEmpty(node)).forEach(gather);
  setChildren(list, items);
};

/** Plain objects are where @native-html/render looks names up. It would take what these inherit for a style. */
const withoutInherited = (names: string) =>
  names
    .split(/\s+/)
    .filter((name) => !(name in Object.prototype))
    .join(' ');

export const domVisitors = {
  onElement(element: Element) {
    const { attribs, name } = element;
    if (isTag(element, 'ul', 'ol')) gatherItems(element);
    // Their lines have distances of their own.
    if (isTag(element, 'li', 'blockquote'))
      setChildren(
        element,
        element.children.filter((child) => !isTag(child, GAP)),
      );
    if (name === 'br' && isTag(element.prev, 'p')) element.name = GAP;
    // Otherwise its text would be left out.
    else if (!knownTags.has(name)) element.name = 'span';
    if (attribs.class) attribs.class = withoutInherited(attribs.class);
    if (attribs.id) attribs.id = withoutInherited(attribs.id);
  },
};
