import { StyleSheet, View, type ViewProps } from 'react-native';

import { MOBILE_PADDING } from '@/design/ContentContainer';

/** Lets a carousel run from edge to edge of a page with padding. */
export const CarouselOuterContainer = ({ style, ...props }: ViewProps) => (
  <View {...props} style={[styles.container, style]} />
);

const styles = StyleSheet.create({
  container: { marginHorizontal: -MOBILE_PADDING },
});
