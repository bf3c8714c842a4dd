import { useId, useRef } from 'react';
import { ScrollView, StyleSheet, View } from 'react-native';
import { SafeAreaView } from 'react-native-safe-area-context';

import { formWidthStyle } from '@/design/ContentContainer';
import { KeyboardAvoidingView } from '@/design/inputs';
import { ModalWindow } from '@/design/Modal';
import { rgba, useTheme } from '@/design/theme';

import { CancellationForm, type CancellationFormProps } from './CancellationForm';
import type { CancellationReason } from './CancellationReasonButton';

/**
 * Dialog that asks for a reason before cancelling a session or request. The user can close the dialog only with its
 * buttons.
 */
export const CancelModal = <Reason extends CancellationReason, Input>(
  form: Omit<CancellationFormProps<Reason, Input>, 'titleId' | 'onError'>,
) => {
  const { sheet, staticPalette } = useTheme().colors;
  const titleId = useId();
  const scroller = useRef<ScrollView>(null);

  return (
    <ModalWindow aria-labelledby={titleId} visible={form.isOpen}>
      <KeyboardAvoidingView
        keyboardVerticalOffset={0}
        style={[styles.window, { backgroundColor: rgba(staticPalette.black, 0.7) }]}
      >
        <SafeAreaView style={styles.window}>
          <ScrollView contentContainerStyle={styles.middle} keyboardShouldPersistTaps="handled" ref={scroller}>
            <View
              accessibilityViewIsModal
              style={[formWidthStyle, styles.panel, { backgroundColor: sheet.background }]}
            >
              <CancellationForm {...form} onError={() => scroller.current?.scrollTo({ y: 0 })} titleId={titleId} />
            </View>
          </ScrollView>
        </SafeAreaView>
      </KeyboardAvoidingView>
    </ModalWindow>
  );
};

const styles = StyleSheet.create({
  window: { flex: 1 },
  middle: { flexGrow: 1, justifyContent: 'center', padding: 20 },
  panel: { borderRadius: 12, padding: 16 },
});
