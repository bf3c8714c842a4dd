import { useHeaderHeight } from '@react-navigation/elements';
import type { PropsWithChildren } from 'react';
import { KeyboardAvoidingView, ScrollView, StyleSheet, View } from 'react-native';
import { SafeAreaView } from 'react-native-safe-area-context';

import { BodyText, FeatureText } from '@/design/text';
import { useTheme } from '@/design/theme';

/** The page that holds a signed-out screen. */
export const AuthWrapper = ({ children }: PropsWithChildren) => (
  // Neither system makes room for the keyboard by itself, and the view doesn't know of the header above it.
  <KeyboardAvoidingView behavior="padding" keyboardVerticalOffset={useHeaderHeight()} style={styles.fill}>
    <ScrollView contentContainerStyle={styles.page} keyboardShouldPersistTaps="handled">
      <SafeAreaView edges={['bottom', 'left', 'right']} style={styles.content}>
        {children}
      </SafeAreaView>
    </ScrollView>
  </KeyboardAvoidingView>
);

export const AuthWrapperHeading = ({ title, subtitle }: { title: string; subtitle?: string }) => {
  const { colors, typography } = useTheme();

  return (
    <View style={styles.heading}>
      <FeatureText
        accessibilityRole="header"
        align="center"
        color={colors.text.primary}
        sizes={[22, 24, 32]}
        testID="auth-wrapper-heading-title"
        weight={typography.fontWeights.medium}
      >
        {title}
      </FeatureText>
      {subtitle ? (
        <BodyText align="center" sizes={[16, 18, 24]} testID="auth-wrapper-heading-subtitle">
          {subtitle}
        </BodyText>
      ) : null}
    </View>
  );
};

const styles = StyleSheet.create({
  fill: { flex: 1 },
  page: { flexGrow: 1, alignItems: 'center' },
  content: { flex: 1, width: '100%', maxWidth: 560, padding: 16 },
  heading: { gap: 8, marginTop: 4, marginBottom: 41 },
});
