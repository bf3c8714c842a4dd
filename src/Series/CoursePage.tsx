import { useRef } from 'react';
import { ScrollView, type ScrollViewProps, StyleSheet } from 'react-native';

import { contentContainerStyle, formStyle } from '@/design/ContentContainer';

/** What there is to read in a course. It keeps its place when the phone is turned. */
export const CoursePage = ({ contentContainerStyle: style, ...props }: ScrollViewProps) => {
  const scrollView = useRef<ScrollView>(null);
  const content = useRef({ width: 0, height: 0 });
  /** The part of the text that lies above the screen. */
  const readPart = useRef(0);

  const keepPlace = () =>
    scrollView.current?.scrollTo({ y: readPart.current * content.current.height, animated: false });

  return (
    <ScrollView
      {...props}
      contentContainerStyle={[styles.column, style]}
      onContentSizeChange={(width, height) => {
        const isTurned = width !== content.current.width;
        content.current = { width, height };
        if (isTurned) keepPlace();
      }}
      onLayout={keepPlace}
      onScroll={({ nativeEvent: { contentOffset, contentSize, layoutMeasurement } }) => {
        // Where all of it has room there is no place to choose.
        if (contentSize.height <= layoutMeasurement.height) return;
        readPart.current = contentOffset.y / contentSize.height;
      }}
      ref={scrollView}
      scrollEventThrottle={16}
    />
  );
};

const styles = StyleSheet.create({
  column: { ...contentContainerStyle, ...formStyle },
});
