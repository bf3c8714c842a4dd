import { StyleSheet, View } from 'react-native';

import { Search } from '@/design/icons';
import { BodyText } from '@/design/text';
import { useTheme } from '@/design/theme';
import { FontSizes } from '@/design/tokens';
import { useTranslation } from '@/localisation';

export const NoPractitionersFound = () => {
  const { t } = useTranslation('talk');
  const { colors, typography } = useTheme();

  return (
    <View style={[styles.box, { backgroundColor: colors.background.secondary, borderColor: colors.border.primary }]}>
      <Search height={20} primaryColor={colors.text.primary} width={20} />
      <BodyText align="center" sizes={[FontSizes.fontSize16]} style={styles.title} weight={typography.fontWeights.bold}>
        {t('browse_practitioners.empty_state.title')}
      </BodyText>
      <BodyText align="center" sizes={[FontSizes.fontSize14]}>
        {t('browse_practitioners.empty_state.subtitle')}
      </BodyText>
    </View>
  );
};

const styles = StyleSheet.create({
  box: { alignItems: 'center', borderWidth: 1, borderRadius: 8, padding: 16 },
  title: { marginTop: 16, marginBottom: 8 },
});
