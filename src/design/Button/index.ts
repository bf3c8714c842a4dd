export { Button, type ButtonProps } from './Button';
export { TouchableBackgroundFade } from './TouchableBackgroundFade';
export { ButtonVariant, useButtonStyle } from './useButtonStyle';
