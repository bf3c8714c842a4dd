import { useIsFocused } from '@react-navigation/native';
import { StatusBar, type StatusBarProps } from 'react-native';

/** The status bar as the screen in front wants it. */
export const FocusAwareStatusBar = (props: StatusBarProps) => (useIsFocused() ? <StatusBar {...props} /> : null);
