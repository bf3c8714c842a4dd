import { HeaderHeightContext } from '@react-navigation/elements';
import { useContext } from 'react';
import { type KeyboardAvoidingViewProps, KeyboardAvoidingView as PlatformView } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';

import { device } from '@/platform/device';

export const NAVIGATION_BAR_HEIGHT = 44;
export const HEADER_HEIGHT = 43;

/** Returns 20 if the safe area is unknown. This is the height of the status bar on iPhones without a notch. */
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
