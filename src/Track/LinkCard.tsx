import { StyleSheet } from 'react-native';

import { ArrowRightEncircled } from '@/design/icons';
import { Touchable } from '@/design/pressables';
import { BodyText } from '@/design/text';
import { useTheme } from '@/design/theme';
import { FontSizes } from '@/design/tokens';

interface LinkCardProps {
  text: string;
  accessibilityLabel?: string;
  onPress: () => void;
}

/** Card that links from the scores to the questionnaire or to a new check-in. */
export const LinkCard = ({ text, accessibilityLabel = text, onPress }: LinkCardProps) => {
  const { button, colors } = useTheme();
  const { backgroundColor, textColor } = button.primary.default;

  return (
    <Touchable
      accessibilityLabel={accessibilityLabel}
      onPress={onPress}
      style={[styles.card, { backgroundColor: colors.background.secondary }]}
    >
      <BodyText sizes={[FontSizes.fontSize14]} style={styles.text}>
        {text}
      </BodyText>
      <ArrowRightEncircled height={28} primaryColor={textColor} secondaryColor={backgroundColor} width={28} />
    </Touchable>
  );
};

const styles = StyleSheet.create({
  card: { flexDirection: 'row', alignItems: 'center', gap: 16, borderRadius: 14, padding: 16 },
  text: { flex: 1 },
});
