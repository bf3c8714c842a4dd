import VirtualizedList from 'react-native-web/dist/vendor/react-native/VirtualizedList';

type Props = VirtualizedList['props'];
type State = VirtualizedList['state'];

/**
 * Lies under every list in a browser. The original tells its end only once it has reckoned with the last row, which waits for
 * an idle moment. Whoever had scrolled there before that stood at the end of a list that never asked for more.
 */
export default class AttentiveList extends VirtualizedList {
  override componentDidUpdate(props: Props, state: State) {
    super.componentDidUpdate(props, state);
    if (this.state.cellsAroundViewport.last !== state.cellsAroundViewport.last) this._maybeCallOnEdgeReached();
  }
}
