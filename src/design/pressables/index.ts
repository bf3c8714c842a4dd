export { IconButton } from './IconButton';
export { keyPresses } from './keyPresses';
export { default as PressableScale, type PressableScaleProps } from './PressableScale';
export { type Named, Touchable, type TouchableProps } from './Touchable';
