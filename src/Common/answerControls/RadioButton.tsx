import { StyleSheet } from 'react-native';

import { Touchable, type TouchableProps } from '@/design/pressables';
import { useTheme } from '@/design/theme';

import { Radio } from './Radio';

type RadioButtonProps = TouchableProps & {
  index: number;
  /** The index of the selected answer, or a number that no answer has, such as -1. */
  selectedIndex: number;
  resetAnimation: boolean;
};

/** The radio button for one answer on a scale. */
export const RadioButton = ({ index, selectedIndex, resetAnimation, ...props }: RadioButtonProps) => {
  const { background, border } = useTheme().colors;
  const selected = selectedIndex === index;

  return (
    <Touchable accessibilityRole="radio" activeOpacity={1} aria-checked={selected} style={styles.button} {...props}>
      <Radio
        resetAnimation={resetAnimation}
        selected={selected}
        style={[styles.circle, { backgroundColor: background.input, borderColor: border.secondary }]}
      />
    </Touchable>
  );
};

const styles = StyleSheet.create({
  // The buttons can shrink, so that six of them fit side by side on a small phone.
  button: { flexShrink: 1, width: 46 },
  circle: { aspectRatio: 1 },
});
