import CellRenderer from 'react-native-web/dist/vendor/react-native/VirtualizedList/VirtualizedListCellRenderer';

type Props = CellRenderer['props'];

/** The list makes it anew each time, and it always does the same. */
const FOCUS_HANDLER = 'onCellFocusCapture';

/**
 * Holds each row of a list in a browser. The original is drawn again whenever any row comes or goes, which held up the
 * scrolling. This one only when it has changed, as on phones.
 */
export default class PureCellRenderer extends CellRenderer {
  override shouldComponentUpdate(props: Props, { separatorProps }: CellRenderer['state']) {
    return differ(props, this.props) || differ(separatorProps, this.state.separatorProps);
  }
}

const differ = (one: Props, other: Props) =>
  Object.keys({ ...one, ...other }).some((name) => name !== FOCUS_HANDLER && one[name] !== other[name]);
