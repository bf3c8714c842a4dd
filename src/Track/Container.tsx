import { View, type ViewProps } from 'react-native';

import { MOBILE_PADDING, readingStyle } from '@/design/ContentContainer';

/** A column, also for the content of lists. On a short page it reaches down to the end, for what stands in its middle. */
export const containerStyle = {
  ...readingStyle,
  flexGrow: 1,
  paddingVertical: 23,
  paddingHorizontal: MOBILE_PADDING,
} as const;

/** The frame of what the Track screens show. */
export const Container = ({ style, ...props }: ViewProps) => <View {...props} style={[containerStyle, style]} />;
