import { View, type ViewProps } from 'react-native';

/** Draws its children as usual and keeps them from screen readers. */
export const HideAccessibilityElements = (props: ViewProps) => <View aria-hidden {...props} />;
