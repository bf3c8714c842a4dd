import CellRenderer from 'react-native-web/dist/vendor/react-native/VirtualizedList/VirtualizedListCellRenderer';

type Props = CellRenderer['props'];

/** The list passes a new function for this prop on each render, so comparing it would re-render every row. */
const IGNORED_PROP = 'onCellFocusCapture';

/**
 * Renders a list row in a browser. react-native-web's class re-renders all rows when one is added or removed, which
 * blocked scrolling. This class re-renders a row only if its props have changed.
 */
export default class PureCellRenderer extends CellRenderer {
  override shouldComponentUpdate(props: Props, { separatorProps }: CellRenderer['state']) {
    return haveDifferentProps(props, this.props) || haveDifferentProps(separatorProps, this.state.separatorProps);
  }
}

const haveDifferentProps = (props: Props, previousProps: Props) =>
  Object.keys({ ...props, ...previousProps }).some(
    (name) => name !== IGNORED_PROP && props[name] !== previousProps[name],
  );
