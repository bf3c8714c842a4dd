import toDOMProps from 'react-native-web/dist/modules/createDOMProps';
import { accessibilityProps as known } from 'react-native-web/dist/modules/forwardedProps';

/**
 * Takes the place of two modules of the browser's toolkit, which keep every `accessibilityHint` to themselves. Here it becomes
 * the description of its element. As an attribute it takes no room, and nobody comes across it a second time.
 */
export * from 'react-native-web/dist/modules/forwardedProps';

export const accessibilityProps = { ...known, accessibilityHint: true };

const createDOMProps: typeof toDOMProps = (...element) => {
  const props = toDOMProps(...element);
  const { accessibilityHint: hint } = props;
  if (hint === undefined) return props;
  delete props.accessibilityHint;
  // Many a hint only says the name again.
  if (hint && hint !== props['aria-label']) props['aria-description'] = hint;
  return props;
};

export default createDOMProps;
