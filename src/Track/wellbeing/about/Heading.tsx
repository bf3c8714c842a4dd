import { HeadingText, type ResponsiveTextProps } from '@/design/text';
import { FontSizes, FontWeights } from '@/design/tokens';

export const Heading = (props: ResponsiveTextProps) => (
  <HeadingText sizes={[FontSizes.fontSize16]} weight={FontWeights.fontWeight700} {...props} />
);
