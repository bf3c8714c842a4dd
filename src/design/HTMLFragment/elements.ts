import { defaultHTMLElementModels, type Element, HTMLContentModel, HTMLElementModel } from '@native-html/render';

/** The library draws every "br" itself, as a new line of text. Those between paragraphs get a name of their own. */
export const GAP = 'paragraph-gap';

export const customModels = {
  [GAP]: HTMLElementModel.fromCustomModel({ tagName: GAP, contentModel: HTMLContentModel.block, isVoid: true }),
};

const knownTags = new Set([...Object.keys(defaultHTMLElementModels), GAP]);

const isAfterParagraph = ({ prev }: Element) => prev !== null && 'name' in prev && prev.name === 'p';

/** An item is a line of text, and a list within it would go on at the end of that line. */
const moveBehindItem = (list: Element) => {
  const item = list.parent;
  if (!item?.parent || !('name' in item) || item.name !== 'li') return;
  item.children.pop();
  item.parent.children.push(list);
  list.parent = item.parent;
};

/** The library looks names up in plain objects, and would take what these inherit for a style. */
const withoutInherited = (names: string) =>
  names
    .split(/\s+/)
    .filter((name) => !(name in Object.prototype))
    .join(' ');

export const domVisitors = {
  onElement(element: Element) {
    const { attribs, name } = element;
    if (name === 'ul' || name === 'ol') moveBehindItem(element);
    if (name === 'br' && isAfterParagraph(element)) element.name = GAP;
    // Otherwise its text would be left out.
    else if (!knownTags.has(name)) element.name = 'span';
    if (attribs.class) attribs.class = withoutInherited(attribs.class);
    if (attribs.id) attribs.id = withoutInherited(attribs.id);
  },
};
