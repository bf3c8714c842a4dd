import { type CustomMixedRenderer, type Element, type TNode, useInternalRenderer } from '@native-html/render';
import { createContext, useContext } from 'react';
import type { TextStyle } from 'react-native';

import { keyPresses } from '../pressables';
import { GAP, isTag } from './elements';
import { defaultRenderers } from './renderers';
import { TextPicture } from './TextPicture';
import type { HTMLFragmentRenderer, HTMLFragmentRendererMap, ListPlace, RenderersProps } from './types';

export const PassedProps = createContext<RenderersProps>({});

const getListPlace = (item: Element | null): ListPlace | undefined => {
  const list = item?.parent;
  if (!isTag(item, 'li') || !list) return undefined;
  const items = list.children.filter((node) => isTag(node, 'li'));
  const outerItem = list.parent;
  return {
    number: items.indexOf(item) + 1,
    isOrdered: isTag(list, 'ol'),
    isInBullets: isTag(outerItem, 'li') && isTag(outerItem.parent, 'ul'),
    endsOuterItem: isTag(outerItem, 'li') && items.at(-1) === item,
  };
};

const isBlock = ({ type }: TNode) => type === 'block';

/** What is a text itself. All other blocks hold texts, one below the other. */
const isText = ({ tagName, type }: TNode) => type !== 'block' || /^(p|h[1-6])$/.test(tagName ?? '');

const toComponent = (render: HTMLFragmentRenderer, renderParagraph: HTMLFragmentRenderer): CustomMixedRenderer =>
  function Tag({ tnode, style, renderIndex, TNodeChildrenRenderer }) {
    const renderersProps = useContext(PassedProps);
    // The parser ends a paragraph before a heading and leaves it empty. A phone would draw an empty line for it.
    if (tnode.tagName === 'p' && tnode.children.length === 0) return null;

    const { direction } = tnode.markers;
    // The type of @native-html/render also holds what only a browser knows.
    const styles = {
      // Begins at the side where its language does.
      ...(direction === 'rtl' && { textAlign: 'auto', writingDirection: direction }),
      ...tnode.styles.nativeTextFlow,
      ...style,
    } as TextStyle;
    const passProps = {
      key: `${renderIndex}`,
      renderersProps: { ...renderersProps },
      isNested: isTag(tnode.domNode?.parent ?? null, 'li', 'blockquote'),
      listPlace: getListPlace(tnode.domNode),
    };
    if (isText(tnode) && !tnode.children.some(isBlock)) {
      return render(tnode.attributes, <TNodeChildrenRenderer tnode={tnode} />, styles, passProps);
    }

    // A phone's text can't hold a list or a picture, so each stretch of text between them is one of its own.
    const drawText = isText(tnode) ? render : renderParagraph;
    const isNested = passProps.isNested || isTag(tnode.domNode, 'li', 'blockquote');
    const pieces = (
      <TNodeChildrenRenderer
        renderChild={({ childElement, childTnode, key }) =>
          isBlock(childTnode)
            ? childElement
            : drawText({}, childElement, styles, { ...passProps, key: `${key}`, isNested })
        }
        tnode={tnode}
      />
    );
    return isText(tnode) ? pieces : render(tnode.attributes, pieces, styles, passProps);
  };

const Link: CustomMixedRenderer = (props) => {
  const { Renderer, rendererProps } = useInternalRenderer('a', props);
  return <Renderer {...rendererProps} textProps={{ ...rendererProps.textProps, ...keyPresses.link }} />;
};

export const createLibraryRenderers = (renderers: HTMLFragmentRendererMap = {}) => {
  const all = { ...defaultRenderers, ...renderers };
  return {
    a: Link,
    img: TextPicture,
    ...Object.fromEntries(
      Object.entries(all).map(([tag, render]) => [tag === 'br' ? GAP : tag, toComponent(render, all.p)]),
    ),
  };
};
