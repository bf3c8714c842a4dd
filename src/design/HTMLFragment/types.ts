import type { MixedStyleDeclaration } from '@native-html/render';
import type { ReactElement, ReactNode } from 'react';
import type { GestureResponderEvent, TextStyle } from 'react-native';

export interface RenderersProps {
  allowFontScaling?: boolean;
  [name: string]: unknown;
}

/** Where an item stands. */
export interface ListPlace {
  /** From 1. */
  number: number;
  isOrdered: boolean;
  /** Its list is within another that has bullets. */
  isInBullets: boolean;
  /** It is the last one of a list within an item, which has its own distance to the next. */
  endsOuterItem: boolean;
}

/** Draws one element in its tag's place. */
export type HTMLFragmentRenderer = (
  attributes: Readonly<Record<string, string>>,
  children: ReactNode,
  /** What the tag's styles and those around it come to. */
  styles: TextStyle,
  /** `listPlace` comes with items only. */
  passProps: {
    key: string;
    renderersProps: RenderersProps;
    /** It stands in an item or a quote, which have distances of their own. Their text comes as paragraphs. */
    isNested: boolean;
    listPlace?: ListPlace;
  },
) => ReactElement | null;

/** By tag name. */
export type HTMLFragmentRendererMap = Readonly<Record<string, HTMLFragmentRenderer>>;

export interface HTMLFragmentProps {
  html: string;
  /** Take the place of the fragment's own, tag by tag. Keep the record outside the component, or all is drawn anew. */
  renderers?: HTMLFragmentRendererMap;
  /** Left out with all that they hold, as is "iframe". */
  ignoredTags?: readonly string[];
  /** A tag's style takes the place of its whole default style. */
  tagsStyles?: Readonly<Record<string, MixedStyleDeclaration>>;
  /** For all text. */
  fontStyle?: Pick<TextStyle, 'color' | 'fontSize' | 'lineHeight'>;
  /** Without it `openUrl` gets the address. */
  onLinkPress?: (event: GestureResponderEvent, url: string) => void;
  /** Reach every renderer. */
  renderersProps?: RenderersProps;
  /** Adds no gaps between the paragraphs. */
  singleLine?: boolean;
}
