import { HeadingText, type ResponsiveTextProps } from '@/design/text';
import { useTheme } from '@/design/theme';
import { FontSizes } from '@/design/tokens';

const sizes = [FontSizes.fontSize16, FontSizes.fontSize16, FontSizes.fontSize20];

export const SectionHeadingTitle = (props: ResponsiveTextProps) => (
  <HeadingText sizes={sizes} weight={useTheme().typography.fontWeights.medium} {...props} />
);
