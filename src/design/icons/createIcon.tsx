import type { ReactElement, ReactNode } from 'react';
import { StyleSheet } from 'react-native';
import { Svg, type SvgProps } from 'react-native-svg';

export interface IconColors {
  primaryColor?: string;
  secondaryColor?: string;
  tertiaryColor?: string;
}

export interface IconProps extends SvgProps, IconColors {}

/** A plain function of its props: callers may also call it, or wrap it as an animated component. */
export interface Icon {
  (props: IconProps): ReactElement;
  displayName?: string;
}

const toTestID = (name: string) =>
  name.replace(/([a-z])(?=[A-Z])|([A-Za-z])(?=\d)|(\d)(?=[A-Za-z])/g, '$&-').toLowerCase();

/** Parts painted in a colour that the caller doesn't give stay unpainted. Without a view box a drawing isn't scaled. */
export const createIcon = (
  name: string,
  viewBox: string | undefined,
  draw: (colors: IconColors) => ReactNode,
): Icon => {
  const testID = toTestID(`Svg${name}`);
  const Icon: Icon = ({ primaryColor, secondaryColor, tertiaryColor, style, ...props }) => {
    // What React's compiler makes of a function can't be called like one.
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
  // In a browser a long text beside it would squeeze it.
  icon: { flexShrink: 0 },
});
