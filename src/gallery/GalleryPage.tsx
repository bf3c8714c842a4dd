import { Children, type PropsWithChildren } from 'react';
import { ScrollView, type ScrollViewProps, StyleSheet, View } from 'react-native';

import { MonoText } from '@/design/text';

export const GalleryPage = ({ contentContainerStyle, ...props }: ScrollViewProps) => (
  <ScrollView {...props} contentContainerStyle={[styles.page, contentContainerStyle]} />
);

export const GalleryExample = ({ title, children }: PropsWithChildren<{ title: string }>) => (
  <View style={styles.specimen}>
    <MonoText sizes={[12]}>{title}</MonoText>
    {Children.map(children, (child) => (
      <View>{child}</View>
    ))}
  </View>
);

const styles = StyleSheet.create({
  page: { gap: 24, padding: 16 },
  specimen: { gap: 12 },
});
