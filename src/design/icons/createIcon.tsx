import type { ReactElement, ReactNode } from 'react';
import { StyleSheet } from 'react-native';
import { Svg, type SvgProps } from 'react-native-svg';

export interface IconColors {
  primaryColor?: string;
  secondaryColor?: string;
  tertiaryColor?: string;
}

export interface IconProps extends SvgProps, IconColors {}

/**
 * An icon component. It must not use hooks, because some callers call it as a plain function instead of rendering it.
 */
export interface Icon {
  (props: IconProps): ReactElement;
  displayName?: string;
}

const toTestID = (name: string) =>
  name.replace(/([a-z])(?=[A-Z])|([A-Za-z])(?=\d)|(\d)(?=[A-Za-z])/g, '$&-').toLowerCase();

/**
 * Creates an icon component. Parts of the icon are transparent if the caller doesn't pass their colour. Without
 * `viewBox`, the icon can't be scaled.
 */
export const createIcon = (
  name: string,
  viewBox: string | undefined,
  draw: (colors: IconColors) => ReactNode,
): Icon => {
  const testID = toTestID(`Svg${name}`);
  const Icon: Icon = ({ primaryColor, secondaryColor, tertiaryColor, style, ...props }) => {
    // React Compiler would add hooks, which fail if the icon is called as a plain function.
    'use no memo';
    return (
      <Svg fill="none" height={24} testID={testID} viewBox={viewBox} width={24} {...props} style={[styles.icon, style]}>
        {draw({ primaryColor, secondaryColor, tertiaryColor })}
      </Svg>
    );
  };
  Icon.displayName = `Svg${name}`;
  return Icon;
};

const styles = StyleSheet.create({
  // In browsers, a long text beside the icon would shrink the icon.
  icon: { flexShrink: 0 },
});
