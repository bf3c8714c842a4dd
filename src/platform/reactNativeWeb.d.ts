declare module 'react-native-web/dist/exports/ScrollView/ScrollViewBase' {
  import type { ComponentType } from 'react';
  import type { ScrollViewProps } from 'react-native';

  const ScrollViewBase: ComponentType<ScrollViewProps>;
  export default ScrollViewBase;
}
