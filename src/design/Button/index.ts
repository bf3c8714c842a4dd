export { Button, type ButtonProps } from './Button';
export { ButtonRow } from './ButtonRow';
export { TouchableBackgroundFade } from './TouchableBackgroundFade';
export { ButtonVariant, useButtonStyle } from './useButtonStyle';
