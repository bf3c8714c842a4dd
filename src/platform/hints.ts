import toDOMProps from 'react-native-web/dist/modules/createDOMProps';
import { accessibilityProps as known } from 'react-native-web/dist/modules/forwardedProps';

/**
 * Takes the place of two modules of the browser's toolkit, which keep every `accessibilityHint` to themselves. Here it becomes
 * the description of its element. As an attribute it takes no room, and nobody comes across it a second time.
 */
export * from 'react-native-web/dist/modules/forwardedProps';

export const accessibilityProps = { ...known, accessibilityHint: true };

/** Drawn shapes hand these on, though a click presses them, and React complains of each. */
const touchHandlers = [
  'onStartShouldSetResponder',
  'onResponderTerminationRequest',
  'onResponderGrant',
  'onResponderMove',
  'onResponderRelease',
  'onResponderTerminate',
];

const createDOMProps: typeof toDOMProps = (...element) => {
  const props = toDOMProps(...element);
  if (props.onStartShouldSetResponder) for (const name of touchHandlers) delete props[name];
  if (!('accessibilityHint' in props)) return props;
  const { accessibilityHint: hint } = props;
  delete props.accessibilityHint;
  // Many a hint only says the name again.
  if (hint && hint !== props['aria-label']) props['aria-description'] = hint;
  return props;
};

export default createDOMProps;
