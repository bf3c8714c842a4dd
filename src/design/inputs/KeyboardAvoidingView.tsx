import { HeaderHeightContext } from '@react-navigation/elements';
import { useContext } from 'react';
import { type KeyboardAvoidingViewProps, KeyboardAvoidingView as PlatformView } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';

import { device } from '@/platform/device';

export const NAVIGATION_BAR_HEIGHT = 44;
export const HEADER_HEIGHT = 43;

/** A browser has none and gets the height that older iPhones have. */
export const useStatusBarHeightIOS = () => useSafeAreaInsets().top || 20;

/** Android too draws an app behind its keyboard nowadays, so on neither system do the fields move up by themselves. */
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
