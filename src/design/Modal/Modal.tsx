import { type ReactNode, useId } from 'react';
import { StyleSheet, View } from 'react-native';
import { SafeAreaView } from 'react-native-safe-area-context';

import { useTranslation } from '@/localisation/i18n';

import { Cross } from '../icons';
import { Touchable } from '../pressables';
import { rgba, useTheme } from '../theme';
import { ModalContentOuter, ModalTitleIdContext } from './ModalParts';
import { ModalWindow } from './ModalWindow';
import { CallOnUnmount, useDismissHandler } from './useDismissHandler';

export interface ModalCloseEvent {
  actionMethod: 'clickOutside' | 'close';
}

interface Props {
  open: boolean;
  /**
   * Called when the user presses the close button or the area outside the dialog. The dialog stays open until `open` is
   * `false`.
   */
  onClose: (notice: ModalCloseEvent) => void;
  closeHeader?: boolean;
  /** Called when the dialog has closed completely. Only then can another dialog open. */
  onDismiss?: () => void;
  children?: ReactNode;
}

const CloseHeader = ({ onPress }: { onPress: () => void }) => {
  const { sheet, text } = useTheme().colors;
  const { t } = useTranslation('shared');

  return (
    <Touchable
      accessibilityLabel={t('header.close_toolbar.a11y_label')}
      hitSlop={{ bottom: 8 }}
      onPress={onPress}
      style={[styles.closeHeader, { backgroundColor: sheet.background }]}
    >
      <Cross height={16} primaryColor={text.secondary} width={16} />
    </Touchable>
  );
};

export const Modal = ({ open, onClose, closeHeader = false, onDismiss, children }: Props) => {
  const { black } = useTheme().colors.staticPalette;
  const titleId = useId();
  const reportDismissal = useDismissHandler(open, onDismiss);

  return (
    <ModalWindow aria-labelledby={titleId} visible={open}>
      <CallOnUnmount onUnmount={reportDismissal} />
      <View accessibilityViewIsModal style={styles.window}>
        {/* This isn't a `Touchable`, because browsers focus the first touchable of a dialog. Pressing Enter would then
            close it. */}
        <View
          aria-hidden
          onResponderRelease={() => onClose({ actionMethod: 'clickOutside' })}
          onStartShouldSetResponder={() => true}
          style={[StyleSheet.absoluteFill, { backgroundColor: rgba(black, 0.7) }]}
          testID="modalBackground"
        />
        <SafeAreaView style={styles.safeArea}>
          <ModalContentOuter>
            {closeHeader && <CloseHeader onPress={() => onClose({ actionMethod: 'close' })} />}
            <ModalTitleIdContext.Provider value={titleId}>{children}</ModalTitleIdContext.Provider>
          </ModalContentOuter>
        </SafeAreaView>
      </View>
    </ModalWindow>
  );
};

const styles = StyleSheet.create({
  window: { flex: 1 },
  safeArea: { flex: 1, justifyContent: 'center', padding: 20, pointerEvents: 'box-none' },
  closeHeader: { alignItems: 'flex-end', paddingTop: 24, paddingHorizontal: 16 },
});
