export { IconButton } from './IconButton';
export { default as PressableScale, type PressableScaleProps } from './PressableScale';
export { type Named, Touchable, type TouchableProps } from './Touchable';
