declare module 'react-native-web/dist/exports/ScrollView/ScrollViewBase' {
  import type { ComponentType, FocusEventHandler } from 'react';
  import type { ScrollViewProps } from 'react-native';

  interface BrowserProps {
    onFocus?: FocusEventHandler<HTMLElement>;
    onTouchMoveCapture?: ScrollViewProps['onScrollBeginDrag'];
    onWheel?: ScrollViewProps['onScrollBeginDrag'];
  }
  const ScrollViewBase: ComponentType<Omit<ScrollViewProps, keyof BrowserProps> & BrowserProps>;
  export default ScrollViewBase;
}

declare module 'react-native-web/dist/modules/createDOMProps' {
  const createDOMProps: (element: unknown, props: object, options?: object) => Record<string, unknown>;
  export default createDOMProps;
}

declare module 'react-native-web/dist/modules/forwardedProps' {
  export const accessibilityProps: Record<string, true>;
}

declare module 'react-native-web/dist/vendor/react-native/VirtualizedList/VirtualizedListCellRenderer' {
  import { Component } from 'react';

  type Props = Record<string, unknown>;
  export default class CellRenderer extends Component<Props, { separatorProps: Props }> {}
}

declare module 'react-native-web/dist/vendor/react-native/VirtualizedList' {
  import { Component } from 'react';

  type Props = Record<string, unknown>;
  interface State {
    cellsAroundViewport: { first: number; last: number };
  }
  export default class VirtualizedList extends Component<Props, State> {
    override componentDidUpdate(props: Props, state: State): void;
    _maybeCallOnEdgeReached(): void;
  }
}
