import type { ScrollViewProps } from 'react-native';
import ScrollViewBase from 'react-native-web/dist/exports/ScrollView/ScrollViewBase';

/**
 * Lies under every scroll view in a browser. The original tells the end of a scroll 0.1 s late. A page that was left meanwhile
 * seems to be at its top by then, and its list would drop the rows that were in sight. And a wheel counts as a finger.
 */
export default function PlacedScrollViewBase({ onScroll, onScrollBeginDrag, ...props }: ScrollViewProps) {
  return (
    <ScrollViewBase
      {...props}
      onWheel={onScrollBeginDrag}
      onScroll={(event) => event.nativeEvent.layoutMeasurement.height > 0 && onScroll?.(event)}
    />
  );
}
