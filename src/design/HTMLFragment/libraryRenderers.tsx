import { type CustomMixedRenderer, type Element, isDomElement, useInternalRenderer } from '@native-html/render';
import { createContext, useContext } from 'react';
import type { TextStyle } from 'react-native';

import { keyPresses } from '../pressables';
import { GAP } from './elements';
import { defaultRenderers } from './renderers';
import type { HTMLFragmentRenderer, HTMLFragmentRendererMap, ListPlace, RenderersProps } from './types';

export const PassedProps = createContext<RenderersProps>({});

const getListPlace = (item: Element | null): ListPlace | undefined => {
  const list = item?.parent;
  if (item?.name !== 'li' || !isDomElement(list)) return undefined;
  // Between the items there may be spaces.
  const items = list.children.filter((node) => isDomElement(node) && node.name === 'li');
  return {
    number: items.indexOf(item) + 1,
    isOrdered: list.name === 'ol',
    isInBullets: isDomElement(list.parent) && list.parent.name === 'ul',
  };
};

const toComponent = (render: HTMLFragmentRenderer): CustomMixedRenderer =>
  function Tag({ tnode, style, renderIndex, TNodeChildrenRenderer }) {
    const renderersProps = useContext(PassedProps);
    // The parser ends a paragraph before a heading and leaves it empty. A phone would draw an empty line for it.
    if (tnode.tagName === 'p' && tnode.children.length === 0) return null;
    return render(
      tnode.attributes,
      <TNodeChildrenRenderer tnode={tnode} />,
      // The library's type also holds what only a browser knows.
      { ...tnode.styles.nativeTextFlow, ...style } as TextStyle,
      { key: `${renderIndex}`, renderersProps: { ...renderersProps }, listPlace: getListPlace(tnode.domNode) },
    );
  };

const Link: CustomMixedRenderer = (props) => {
  const { Renderer, rendererProps } = useInternalRenderer('a', props);
  return <Renderer {...rendererProps} textProps={{ ...rendererProps.textProps, ...keyPresses.link }} />;
};

export const createLibraryRenderers = (renderers: HTMLFragmentRendererMap = {}) => ({
  a: Link,
  ...Object.fromEntries(
    Object.entries({ ...defaultRenderers, ...renderers }).map(([tag, render]) => [
      tag === 'br' ? GAP : tag,
      toComponent(render),
    ]),
  ),
});
