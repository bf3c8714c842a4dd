import { useSyncExternalStore } from 'react';
import { Text, type TextProps } from 'react-native';

import { device } from '@/platform/device';

import { useTheme } from '../theme';
import { Breakpoints, type FontWeight } from '../tokens';

export interface ResponsiveTextProps extends TextProps {
  /** In points: the base size, and the sizes from the breakpoints `XS`, `S` and `M` on. */
  sizes?: readonly (number | undefined)[];
  align?: 'left' | 'center' | 'right';
  weight?: FontWeight;
  italic?: boolean;
  color?: string;
}

const STEPS = [0, Breakpoints.XS, Breakpoints.S, Breakpoints.M];

/** The smaller side counts, so a phone keeps its layout when it is turned. */
const pickSize = (sizes: readonly (number | undefined)[], { width, height }: { width: number; height: number }) =>
  sizes.filter((size, index) => size && Math.min(width, height) >= (STEPS[index] ?? Infinity)).at(-1) ?? sizes[0];

interface Face {
  fontFamily: string;
  lineHeightRatio: number;
  sizes: readonly number[];
}

/** The base of all text styles. */
export const ResponsiveText = ({
  face,
  sizes = face.sizes,
  align = 'left',
  weight,
  italic = false,
  color,
  style,
  ...props
}: ResponsiveTextProps & { face: Face }) => {
  const { fontWeights } = useTheme().typography;
  const isBoldTextEnabled = useSyncExternalStore(device.boldText.onChange, device.boldText.current);
  const window = useSyncExternalStore(device.window.onChange, device.window.current);
  const fontSize = pickSize(sizes.length > 0 ? sizes : face.sizes, window) ?? 0;

  return (
    <Text
      {...props}
      style={[
        {
          color,
          fontFamily: face.fontFamily,
          fontSize,
          fontStyle: italic ? 'italic' : 'normal',
          fontWeight: isBoldTextEnabled ? fontWeights.bold : (weight ?? fontWeights.regular),
          lineHeight: fontSize * face.lineHeightRatio,
          textAlign: align,
        },
        style,
      ]}
    />
  );
};
