export { IconButton } from './IconButton';
export { keyPresses } from './keyPresses';
export { default as PressableScale, type PressableScaleProps } from './PressableScale';
export { PressShield } from './PressShield';
export { type Named, Touchable, type TouchableProps } from './Touchable';
