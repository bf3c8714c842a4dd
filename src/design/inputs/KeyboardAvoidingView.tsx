import { HeaderHeightContext } from '@react-navigation/elements';
import { useContext } from 'react';
import { type KeyboardAvoidingViewProps, KeyboardAvoidingView as PlatformView } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';

import { device } from '@/platform/device';

export const NAVIGATION_BAR_HEIGHT = 44;
export const HEADER_HEIGHT = 43;

/** Returns the safe area above the screen. In browsers it is 0, so the hook returns 20, the height on older iPhones. */
export const useStatusBarHeightIOS = () => useSafeAreaInsets().top || 20;

/** Keeps its children above the keyboard. Android needs this too, because the app extends behind the keyboard. */
export const KeyboardAvoidingView = (props: KeyboardAvoidingViewProps) => {
  const headerHeight = useContext(HeaderHeightContext) ?? 0;
  const headerHeightIOS = useStatusBarHeightIOS() + NAVIGATION_BAR_HEIGHT;

  return (
    <PlatformView
      behavior="padding"
      keyboardVerticalOffset={device.os === 'ios' ? headerHeightIOS : headerHeight}
      {...props}
    />
  );
};
