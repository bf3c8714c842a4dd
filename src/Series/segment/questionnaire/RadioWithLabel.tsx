import { StyleSheet } from 'react-native';

import { Radio } from '@/Common/answerControls';
import { Touchable } from '@/design/pressables';
import { BodyText } from '@/design/text';
import { useTheme } from '@/design/theme';
import { FontSizes } from '@/design/tokens';

interface RadioWithLabelProps {
  label: string;
  selected: boolean;
  onPress: () => void;
}

export const RadioWithLabel = ({ label, selected, onPress }: RadioWithLabelProps) => {
  const { background, border, brand, text } = useTheme().colors;

  return (
    <Touchable
      accessibilityLabel={label}
      accessibilityRole="radio"
      aria-checked={selected}
      onPress={onPress}
      style={[
        styles.row,
        { backgroundColor: background.input, borderColor: selected ? brand.primary : border.secondary },
      ]}
    >
      <BodyText color={text.primary} sizes={[FontSizes.fontSize14, FontSizes.fontSize16]} style={styles.label}>
        {label}
      </BodyText>
      <Radio resetAnimation={!selected} selected={selected} style={[styles.mark, { borderColor: border.secondary }]} />
    </Touchable>
  );
};

const styles = StyleSheet.create({
  row: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: 12,
    borderWidth: 1,
    borderRadius: 12,
    paddingHorizontal: 14,
    paddingVertical: 12,
  },
  label: { flex: 1 },
  mark: { width: 20, height: 20 },
});
