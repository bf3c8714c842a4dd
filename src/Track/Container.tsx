import { View, type ViewProps } from 'react-native';

import { MOBILE_PADDING, readableWidthStyle } from '@/design/ContentContainer';

/**
 * Layout for the content of a Track screen. `flexGrow` fills the height of a short page, so that the content can be
 * centred.
 */
export const trackContainerStyle = {
  ...readableWidthStyle,
  flexGrow: 1,
  paddingVertical: 23,
  paddingHorizontal: MOBILE_PADDING,
} as const;

export const Container = ({ style, ...props }: ViewProps) => <View {...props} style={[trackContainerStyle, style]} />;
