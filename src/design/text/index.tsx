import { memo } from 'react';

import { useTheme } from '../theme';
import { ResponsiveText, type ResponsiveTextProps } from './ResponsiveText';

export type { ResponsiveTextProps };

export const HeadingText = memo(function HeadingText(props: ResponsiveTextProps) {
  const { colors, typography } = useTheme();
  const face = { ...typography.headingText, lineHeightRatio: 1.3, sizes: [16, 20, 24, 28] };
  return <ResponsiveText accessibilityRole="header" color={colors.text.primary} {...props} face={face} />;
});

export const BodyText = memo(function BodyText(props: ResponsiveTextProps) {
  const { colors, typography } = useTheme();
  const face = { ...typography.bodyText, lineHeightRatio: 1.5, sizes: [16, 16, 20, 22] };
  return <ResponsiveText color={colors.text.secondary} {...props} face={face} />;
});

export const FeatureText = memo(function FeatureText(props: ResponsiveTextProps) {
  const { colors, typography } = useTheme();
  const face = { ...typography.featureText, lineHeightRatio: 1.3, sizes: [28, 32, 40, 48] };
  return <ResponsiveText color={colors.text.secondary} {...props} face={face} />;
});
