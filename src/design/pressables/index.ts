export { IconButton } from './IconButton';
export { keyboardHandlersByRole } from './keyboardHandlersByRole';
export { default as PressableScale, type PressableScaleProps } from './PressableScale';
export { QuickPressGuard } from './QuickPressGuard';
export {
  type WithAccessibleName,
  TouchableWithOptionalAccessibleName,
  Touchable,
  type TouchableProps,
} from './Touchable';
