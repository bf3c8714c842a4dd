import type { MixedStyleDeclaration } from '@native-html/render';
import type { ReactElement, ReactNode } from 'react';
import type { GestureResponderEvent, TextStyle } from 'react-native';

export interface SharedRendererProps {
  allowFontScaling?: boolean;
  [name: string]: unknown;
}

export interface ListItemPosition {
  /** The item's number in its list. The first item has the number 1. */
  number: number;
  isInNumberedList: boolean;
  /** Whether the item's list is nested in an item of a bulleted list. */
  isOuterListBulleted: boolean;
  /**
   * Whether this is the last item of a list inside another list item. The outer item has a bottom margin, so the last
   * inner item needs none.
   */
  isLastInNestedList: boolean;
}

export type HTMLFragmentRenderer = (
  attributes: Readonly<Record<string, string>>,
  children: ReactNode,
  /** The element's styles, merged with those of its parent elements. */
  styles: TextStyle,
  passProps: {
    key: string;
    renderersProps: SharedRendererProps;
    /** Whether the element is in a list item or a quote. Both have their own spacing between paragraphs. */
    isNested: boolean;
    listPlace?: ListItemPosition;
  },
) => ReactElement | null;

export type HTMLFragmentRendererMap = Readonly<Record<string, HTMLFragmentRenderer>>;

export interface HTMLFragmentProps {
  html: string;
  /**
   * Replaces the default renderers of some tags. Define this object outside the component. Otherwise each render parses
   * the HTML again.
   */
  renderers?: HTMLFragmentRendererMap;
  /** Tags that are omitted with their content. `iframe` is always omitted. */
  ignoredTags?: readonly string[];
  /** Styles by tag name. They replace the whole default style of the tag. */
  tagsStyles?: Readonly<Record<string, MixedStyleDeclaration>>;
  fontStyle?: Pick<TextStyle, 'color' | 'fontSize' | 'lineHeight'>;
  /** By default, the link opens with `openUrl`. */
  onLinkPress?: (event: GestureResponderEvent, url: string) => void;
  renderersProps?: SharedRendererProps;
  /** Removes the gaps between paragraphs. */
  singleLine?: boolean;
}
