import { View, type ViewProps } from 'react-native';

export const HideAccessibilityElements = (props: ViewProps) => <View aria-hidden {...props} />;
