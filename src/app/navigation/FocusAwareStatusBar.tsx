import { useIsFocused } from '@react-navigation/native';
import { StatusBar, type StatusBarProps } from 'react-native';

export const FocusAwareStatusBar = (props: StatusBarProps) => (useIsFocused() ? <StatusBar {...props} /> : null);
