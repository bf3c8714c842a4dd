import { StyleSheet, View, type ViewProps } from 'react-native';

import { BodyText } from '@/design/text';
import { useTheme } from '@/design/theme';

export const SubdomainPill = ({ children, style, ...props }: ViewProps & { children: string }) => {
  const { colors, typography } = useTheme();

  return (
    <View {...props} style={[styles.pill, { borderColor: colors.border.secondary }, style]}>
      <BodyText
        color={colors.text.primary}
        numberOfLines={1}
        sizes={[14]}
        style={styles.text}
        weight={typography.fontWeights.medium}
      >
        {children}
      </BodyText>
    </View>
  );
};

const styles = StyleSheet.create({
  pill: {
    alignSelf: 'flex-start',
    maxWidth: '75%',
    marginBottom: 8,
    paddingTop: 4,
    paddingBottom: 3,
    paddingHorizontal: 16,
    borderWidth: 1,
    borderRadius: 34,
  },
  text: { letterSpacing: 0.03, textTransform: 'uppercase' },
});
