import { useNavigation } from '@react-navigation/native';
import { type ReactNode, useContext, useEffect, useRef } from 'react';
import { ScrollView, StyleSheet, View } from 'react-native';

import { FocusAwareStatusBar } from '@/app/navigation/FocusAwareStatusBar';
import { device } from '@/platform/device';
import { keepFocusWithin } from '@/platform/page';

import { settleFocus } from '../accessibility';
import { formStyle } from '../ContentContainer';
import { Touchable } from '../pressables';
import { useWindow } from '../responsive';
import { useTheme } from '../theme';
import { TransparentModalContext } from './TransparentModalContext';

const SHADE = 'rgba(0, 0, 0, 0.6)';

/** Without it a browser would have no key that closes a sheet. On a phone it does what the navigator does. */
const useBackKey = () => {
  const navigation = useNavigation();
  useEffect(
    () =>
      device.onBackKey(() => {
        if (!navigation.isFocused() || !navigation.canGoBack()) return false;
        navigation.goBack();
        return true;
      }),
    [navigation],
  );
};

interface Props {
  /** What a screen reader calls the sheet. */
  accessibilityLabel: string;
  children?: ReactNode;
  /** In place of going back. A screen reader's gesture still does. */
  onVoidAreaPress?: () => void;
  noPadding?: boolean;
  /** Stays while the rest scrolls. */
  header?: ReactNode;
}

/** What a screen draws that is a sheet over the one before it. */
export const TransparentModal = ({
  accessibilityLabel,
  children,
  onVoidAreaPress,
  noPadding = false,
  header,
}: Props) => {
  const navigation = useNavigation();
  const { toggleIsTransparentModalFocused } = useContext(TransparentModalContext);
  const { height } = useWindow();
  const { background } = useTheme().colors.sheet;
  const screen = useRef<View>(null);

  useBackKey();
  useEffect(() => {
    const giveFocusBack = keepFocusWithin(screen.current);
    return () => {
      giveFocusBack();
      settleFocus();
    };
  }, []);

  useEffect(() => {
    const stops = [
      navigation.addListener('focus', toggleIsTransparentModalFocused),
      navigation.addListener('beforeRemove', toggleIsTransparentModalFocused),
    ];
    return () => stops.forEach((stop) => stop());
  }, [navigation, toggleIsTransparentModalFocused]);

  return (
    <View
      accessibilityLabel={accessibilityLabel}
      accessibilityViewIsModal
      aria-modal
      onAccessibilityEscape={navigation.goBack}
      ref={screen}
      role="dialog"
      style={styles.screen}
    >
      <FocusAwareStatusBar backgroundColor={SHADE} barStyle="dark-content" translucent={false} />
      <Touchable
        activeOpacity={1}
        decorative
        onPress={() => (onVoidAreaPress ?? navigation.goBack)()}
        style={StyleSheet.absoluteFill}
      />
      <View style={[styles.sheet, { backgroundColor: background, maxHeight: 0.85 * height }]}>
        {header}
        <ScrollView style={styles.body}>
          <View style={!noPadding && styles.padded}>{children}</View>
        </ScrollView>
      </View>
    </View>
  );
};

const styles = StyleSheet.create({
  screen: { flex: 1, justifyContent: 'flex-end', backgroundColor: SHADE },
  sheet: { ...formStyle, borderRadius: 8, overflow: 'hidden' },
  body: { flexGrow: 0, flexShrink: 1 },
  padded: { paddingVertical: 34, paddingHorizontal: 26 },
});
