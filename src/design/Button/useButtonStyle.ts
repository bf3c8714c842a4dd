import { type AppTheme, getFocusColor, useTheme } from '../theme';

export const ButtonVariant = {
  Default: 'default',
  DefaultOnDark: 'defaultOnDark',
  Outlined: 'outlined',
  OutlinedDark: 'outlinedDark',
  Destructive: 'destructive',
  Ghost: 'ghost',
  V2: 'v2',
  Danger: 'danger',
  Clear: 'clear',
} as const;

export type ButtonVariant = (typeof ButtonVariant)[keyof typeof ButtonVariant];

interface Look {
  backgroundColor: string;
  borderColor?: string;
  borderWidth: number;
  textColor: string;
  /** Shows while pressed, a shade of the background by default. */
  underlayColor?: string;
}

type Variant = (theme: AppTheme, disabled: boolean, transparent: boolean) => Look;

const solid: Variant = ({ button }, disabled) => ({
  ...button.primary[disabled ? 'disabled' : 'default'],
  borderWidth: button.borderWidth,
});

const outlined =
  (getDefault: (theme: AppTheme) => { backgroundColor: string; borderColor: string; textColor: string }): Variant =>
  (theme, disabled, transparent) => {
    const { button, colors } = theme;
    const shown = getDefault(theme);
    return {
      backgroundColor: transparent ? button.secondary.default.backgroundColor : colors.background.primary,
      borderColor: (disabled ? button.primary.disabled : shown).borderColor,
      borderWidth: button.borderWidth,
      textColor: (disabled ? button.primary.disabled : shown).textColor,
      underlayColor: transparent ? shown.backgroundColor : getFocusColor(colors.background.primary),
    };
  };

const plain =
  (name: 'default' | 'destructive'): Variant =>
  ({ button }, disabled) => ({
    backgroundColor: button.text[name].backgroundColor,
    borderWidth: 0,
    textColor: (disabled ? button.primary.disabled : button.text[name]).textColor,
  });

/** All others are solid. */
const variants: Partial<Record<ButtonVariant, Variant>> = {
  defaultOnDark: ({ button }, disabled) => ({
    ...button.primary.onDark.default,
    borderWidth: button.borderWidth,
    textColor: button.primary.onDark[disabled ? 'disabled' : 'default'].textColor,
  }),
  outlined: outlined(({ button }) => button.secondary.default),
  outlinedDark: outlined(({ button }) => button.secondary.onDark.default),
  destructive: plain('destructive'),
  ghost: plain('default'),
  danger: ({ button }, disabled) => ({
    ...button.primary.danger[disabled ? 'disabled' : 'default'],
    borderWidth: button.borderWidth,
  }),
  clear: ({ button, colors }, disabled) => ({
    backgroundColor: disabled ? button.primary.danger.disabled.backgroundColor : colors.background.danger,
    borderWidth: 0,
    textColor: button.primary.danger[disabled ? 'disabled' : 'default'].textColor,
  }),
};

interface State {
  variant: ButtonVariant;
  disabled: boolean;
  transparent: boolean;
}

export const useButtonStyle = ({ variant, disabled, transparent }: State) => {
  const getLook = variants[variant] ?? solid;
  const look = getLook(useTheme(), disabled, transparent);
  return { ...look, underlayColor: look.underlayColor ?? getFocusColor(look.backgroundColor) };
};
