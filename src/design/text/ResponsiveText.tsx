import type { Ref } from 'react';
import { Text, type TextProps } from 'react-native';

import { useAccessibilityService } from '../accessibility';
import { useWindow } from '../responsive';
import { useTheme } from '../theme';
import type { FontWeight } from '../tokens';
import { createFontStyle, pickSize, type Sizes } from './sizes';

export interface ResponsiveTextProps extends TextProps {
  sizes?: Sizes;
  align?: 'left' | 'center' | 'right';
  weight?: FontWeight;
  italic?: boolean;
  color?: string;
  /** In points. The text styles have their own. */
  lineHeight?: number;
  ref?: Ref<Text>;
}

/** The base of all text styles. */
export const ResponsiveText = ({
  sizes = [],
  lineHeights = [],
  align = 'left',
  weight,
  italic = false,
  color,
  lineHeight,
  style,
  ...props
}: ResponsiveTextProps & { lineHeights?: Sizes }) => {
  const { fontWeights } = useTheme().typography;
  const { isBoldTextEnabled } = useAccessibilityService();
  const window = useWindow();

  return (
    <Text
      {...props}
      style={[
        {
          color,
          fontStyle: italic ? 'italic' : 'normal',
          lineHeight: lineHeight ?? pickSize(lineHeights, window),
          textAlign: align,
        },
        createFontStyle({
          size: pickSize(sizes, window),
          weight: weight ?? fontWeights.regular,
          isBoldTextEnabled,
        }),
        style,
      ]}
    />
  );
};
