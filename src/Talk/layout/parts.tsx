import { StyleSheet, View, type ViewProps } from 'react-native';

import { Touchable, type TouchableProps } from '@/design/pressables';
import { BodyText, FeatureText, type ResponsiveTextProps } from '@/design/text';
import { useTheme } from '@/design/theme';
import { FontSizes } from '@/design/tokens';

export const PageTitle = (props: ResponsiveTextProps) => (
  <FeatureText
    accessibilityRole="header"
    color={useTheme().colors.text.primary}
    sizes={[FontSizes.fontSize24]}
    {...props}
  />
);

export const PageSubTitle = ({ style, ...props }: ResponsiveTextProps) => (
  <BodyText
    color={useTheme().colors.text.primary}
    sizes={[FontSizes.fontSize16]}
    {...props}
    style={[styles.subTitle, style]}
  />
);

export const ContentContainer = ({
  padVertically = true,
  style,
  ...props
}: ViewProps & { padVertically?: boolean }) => (
  <View {...props} style={[styles.content, padVertically && styles.paddedVertically, style]} />
);

export const Section = ({ reducedPadding = false, style, ...props }: ViewProps & { reducedPadding?: boolean }) => (
  <View {...props} style={[reducedPadding ? styles.nearSection : styles.section, style]} />
);

/** Row with space between its children, which wrap if they don't fit on one line. */
export const Row = ({ style, ...props }: ViewProps) => <View {...props} style={[styles.row, style]} />;

export const TouchableText = ({ style, ...props }: TouchableProps) => (
  <Touchable activeOpacity={0.8} {...props} style={[styles.touchableText, style]} />
);

const styles = StyleSheet.create({
  subTitle: { marginTop: 4 },
  content: { paddingHorizontal: 16 },
  paddedVertically: { paddingVertical: 16 },
  section: { marginBottom: 32 },
  nearSection: { marginBottom: 16 },
  row: { flexDirection: 'row', flexWrap: 'wrap', alignItems: 'center', justifyContent: 'space-between' },
  touchableText: { alignItems: 'flex-start', paddingVertical: 4, paddingHorizontal: 8 },
});
