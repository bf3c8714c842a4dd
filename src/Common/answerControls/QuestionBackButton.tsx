import { StyleSheet, View } from 'react-native';

import { Chevron } from '@/design/icons';
import { Touchable } from '@/design/pressables';
import { getHitSlopForSize } from '@/design/responsive';
import { BodyText } from '@/design/text';
import { useTheme } from '@/design/theme';
import { FontSizes } from '@/design/tokens';
import { useTranslation } from '@/localisation';

export const QuestionBackButton = ({ onPress }: { onPress: () => void }) => {
  const { t } = useTranslation('shared');
  const { secondary } = useTheme().colors.text;
  const label = t('question_back_button.label');

  return (
    <Touchable
      accessibilityLabel={label}
      hitSlop={getHitSlopForSize({ width: 64, height: 24 })}
      onPress={onPress}
      style={styles.row}
    >
      <View style={styles.chevron}>
        <Chevron height={12} primaryColor={secondary} secondaryColor={secondary} width={12} />
      </View>
      <BodyText maxFontSizeMultiplier={1.5} sizes={[FontSizes.fontSize16]} style={styles.label}>
        {label}
      </BodyText>
    </Touchable>
  );
};

const styles = StyleSheet.create({
  row: { flexDirection: 'row', alignItems: 'center', gap: 6 },
  chevron: { transform: [{ rotate: '180deg' }] },
  label: { letterSpacing: 0.6 },
});
