export { IconButton } from './IconButton';
export { keyPresses } from './keyPresses';
export { default as PressableScale, type PressableScaleProps } from './PressableScale';
export { PressGuard } from './PressGuard';
export { type Named, PressableSurface, Touchable, type TouchableProps } from './Touchable';
