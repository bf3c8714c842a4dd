import { StyleSheet, View } from 'react-native';

import { Chevron } from '../icons';
import { BodyText } from '../text';
import { useTheme } from '../theme';

interface Props {
  text?: string;
  isPlaceholder: boolean;
  isInBorderedBox: boolean;
}

export const SelectedOptionText = ({ text, isPlaceholder, isInBorderedBox }: Props) => {
  const { primary, secondary } = useTheme().colors.text;

  return (
    <View style={[styles.row, isInBorderedBox && styles.box]}>
      <BodyText
        aria-hidden
        color={isPlaceholder ? secondary : primary}
        numberOfLines={1}
        sizes={[14]}
        style={styles.text}
        testID="select-value"
      >
        {text}
      </BodyText>
      <Chevron
        height={12}
        primaryColor={secondary}
        secondaryColor={secondary}
        style={[styles.chevron, isInBorderedBox ? styles.boxChevron : styles.lineChevron]}
        width={24}
      />
    </View>
  );
};

const styles = StyleSheet.create({
  row: { width: '100%', minHeight: 24, flexDirection: 'row', alignItems: 'center' },
  // `minHeight` instead of `height` lets the field grow if the user has enlarged the text.
  box: { minHeight: 48, paddingHorizontal: 12 },
  text: { flex: 1, minHeight: 21 },
  chevron: { transform: [{ rotate: '90deg' }] },
  boxChevron: { marginRight: -4 },
  lineChevron: { marginRight: -2, marginBottom: 6 },
});
