import { HeadingText } from '@/design/text';
import { useTheme } from '@/design/theme';
import { FontSizes } from '@/design/tokens';

export const SectionTitle = ({ children }: { children: string }) => (
  <HeadingText sizes={[FontSizes.fontSize16]} weight={useTheme().typography.fontWeights.medium}>
    {children}
  </HeadingText>
);
