import { StyleSheet, View } from 'react-native';

import { BodyText } from '@/design/text';
import { useTheme } from '@/design/theme';
import { FontSizes } from '@/design/tokens';
import { useTranslation } from '@/localisation';

export const TopFeelings = ({ feelings }: { feelings: readonly string[] }) => {
  const { t } = useTranslation('track');
  const { colors, typography } = useTheme();

  return (
    <View style={styles.block}>
      <BodyText sizes={[FontSizes.fontSize12]} style={styles.title} weight={typography.fontWeights.bold}>
        {t('moods.checkin_scores.top_feelings.title')}
      </BodyText>
      <View style={styles.feelings}>
        {feelings.map((name) => (
          <BodyText color={colors.text.primary} key={name} sizes={[FontSizes.fontSize12]}>
            {name}
          </BodyText>
        ))}
      </View>
    </View>
  );
};

const styles = StyleSheet.create({
  block: { alignItems: 'center', gap: 4 },
  title: { textTransform: 'uppercase' },
  feelings: { flexDirection: 'row', flexWrap: 'wrap', justifyContent: 'center', columnGap: 12 },
});
