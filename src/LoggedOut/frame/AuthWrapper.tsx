import type { PropsWithChildren } from 'react';
import { ScrollView, type ScrollViewProps, StyleSheet } from 'react-native';
import { SafeAreaView } from 'react-native-safe-area-context';

import { KeyboardAvoidingView } from '@/design/inputs';
import { useRespondToMinDimension } from '@/design/responsive';
import { useTheme } from '@/design/theme';

import { HelpCentre } from './HelpCentre';

interface Props extends PropsWithChildren, Pick<ScrollViewProps, 'contentContainerStyle'> {
  showHelpCentre?: boolean;
}

/** The page that holds a signed-out screen. */
export const AuthWrapper = ({ children, contentContainerStyle = styles.page, showHelpCentre = true }: Props) => {
  const { margins } = useTheme().grid;
  const padding = useRespondToMinDimension(
    { padding: margins.mobile },
    {
      S: { paddingTop: margins.tablet, paddingBottom: margins.mobile, paddingHorizontal: margins.tablet },
      M: { paddingTop: margins.tablet, paddingBottom: margins.mobile, paddingHorizontal: margins.desktop },
    },
  );

  return (
    <KeyboardAvoidingView style={styles.fill}>
      <ScrollView contentContainerStyle={contentContainerStyle} keyboardShouldPersistTaps="handled">
        <SafeAreaView edges={['bottom', 'left', 'right']} style={[styles.fill, padding]}>
          {children}
          {showHelpCentre && <HelpCentre />}
        </SafeAreaView>
      </ScrollView>
    </KeyboardAvoidingView>
  );
};

const styles = StyleSheet.create({
  fill: { flex: 1 },
  page: { flexGrow: 1 },
});
