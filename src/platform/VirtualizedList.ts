import VirtualizedList from 'react-native-web/dist/vendor/react-native/VirtualizedList';

type Props = VirtualizedList['props'];
type State = VirtualizedList['state'];

/**
 * Base of every list in a browser. With react-native-web's class, a user who scrolled to the end very quickly got no
 * more rows, because `onEndReached` wasn't called. This class checks the position again after new rows are rendered.
 */
export default class BrowserVirtualizedList extends VirtualizedList {
  override componentDidUpdate(props: Props, state: State) {
    super.componentDidUpdate(props, state);
    if (this.state.cellsAroundViewport.last !== state.cellsAroundViewport.last) this._maybeCallOnEdgeReached();
  }
}
