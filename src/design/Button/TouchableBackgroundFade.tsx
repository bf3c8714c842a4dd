import { type ReactNode, useState } from 'react';
import { type GestureResponderEvent, StyleSheet, type TouchableOpacityProps, View, type ViewStyle } from 'react-native';

import { PressableSurface } from '../pressables';

interface Props extends Omit<TouchableOpacityProps, 'activeOpacity'> {
  /** Shows while the surface is pressed. */
  underlayColor?: string;
  children?: ReactNode;
}

/** A surface that gets see-through while it is pressed, above a second one of the same outline. */
export const TouchableBackgroundFade = ({ children, underlayColor, style, onPressIn, onPressOut, ...props }: Props) => {
  const [isPressed, setIsPressed] = useState(false);
  const whole: ViewStyle = StyleSheet.flatten(style) ?? {};
  const box = { ...whole, backgroundColor: undefined, borderWidth: undefined, flexWrap: undefined };
  const { flexDirection, flexWrap, alignItems = 'center', justifyContent = 'center' } = whole;

  // Through a surface without a colour of its own the lower one would always show.
  const isCovered = whole.backgroundColor !== undefined && whole.backgroundColor !== 'transparent';
  const press = (event: GestureResponderEvent) => {
    if (!isCovered) setIsPressed(true);
    onPressIn?.(event);
  };
  const release = (event: GestureResponderEvent) => {
    setIsPressed(false);
    onPressOut?.(event);
  };

  return (
    <View style={[styles.centred, box]}>
      <View style={[whole, styles.layer, (isCovered || isPressed) && { backgroundColor: underlayColor }]} />
      <PressableSurface
        testID="touchableRegion"
        {...props}
        activeOpacity={0}
        onPressIn={press}
        onPressOut={release}
        style={[whole, styles.layer]}
      />
      <View style={[styles.content, { flexDirection, flexWrap, alignItems, justifyContent }]}>{children}</View>
    </View>
  );
};

const noMargin = {
  margin: 0,
  marginTop: 0,
  marginRight: 0,
  marginBottom: 0,
  marginLeft: 0,
  marginStart: 0,
  marginEnd: 0,
  marginHorizontal: 0,
  marginVertical: 0,
};

const styles = StyleSheet.create({
  centred: { alignItems: 'center', justifyContent: 'center' },
  // The box has the measures, these two only follow it.
  layer: {
    ...StyleSheet.absoluteFill,
    ...noMargin,
    alignSelf: 'auto',
    width: 'auto',
    height: 'auto',
    minWidth: 0,
    minHeight: 0,
    maxWidth: 'auto',
    maxHeight: 'auto',
  },
  content: { maxWidth: '100%', pointerEvents: 'none' },
});
