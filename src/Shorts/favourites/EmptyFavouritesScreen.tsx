import { StyleSheet, View } from 'react-native';

import { HeartActive } from '@/design/icons';
import { BodyText } from '@/design/text';
import { useTheme } from '@/design/theme';
import { FontSizes } from '@/design/tokens';
import { useTranslation } from '@/localisation';

export const EmptyFavouritesScreen = () => {
  const { t } = useTranslation('shorts');
  const { colors, typography } = useTheme();

  return (
    <View style={styles.column}>
      <HeartActive height={36} primaryColor={colors.staticPalette.red.red6} width={36} />
      <BodyText
        align="center"
        color={colors.text.primary}
        sizes={[FontSizes.fontSize24]}
        weight={typography.fontWeights.medium}
      >
        {t('favourites_screen.empty_state.message')}
      </BodyText>
      <BodyText align="center" color={colors.text.secondary} sizes={[FontSizes.fontSize16]}>
        {t('favourites_screen.empty_state.instruction')}
      </BodyText>
    </View>
  );
};

const styles = StyleSheet.create({
  column: { alignItems: 'center', alignSelf: 'center', gap: 12, width: '75%', paddingVertical: 24 },
});
