import { StyleSheet, View } from 'react-native';

import { Chevron, MagicWand } from '@/design/icons';
import { Touchable } from '@/design/pressables';
import { BodyText } from '@/design/text';
import { useTheme } from '@/design/theme';
import { Trans, useTranslation } from '@/localisation';

const withoutTags = (text: string) => text.replace(/<[^>]*>/g, '');

/** Card that opens the screen for requesting a magic link. */
export const MagicLink = ({ disabled, onPress }: { disabled: boolean; onPress: () => void }) => {
  const { t } = useTranslation('logged_out');
  const { colors, typography } = useTheme();

  return (
    <Touchable
      accessibilityLabel={withoutTags(t('login.magic_link'))}
      accessibilityRole="link"
      disabled={disabled}
      onPress={onPress}
      style={[
        styles.card,
        {
          backgroundColor: colors.background.primary,
          borderColor: colors.border.primary,
          boxShadow: `0 1px 4px ${colors.boxShadow}`,
        },
      ]}
    >
      <View style={styles.inner}>
        <MagicWand
          height={50}
          primaryColor={colors.text.link}
          secondaryColor={colors.background.secondary}
          width={50}
        />
        <BodyText sizes={[14, 14, 16]} style={styles.text}>
          <Trans
            components={{ 2: <BodyText sizes={[14, 14, 16]} weight={typography.fontWeights.bold} /> }}
            i18nKey="logged_out:login.magic_link"
          />
        </BodyText>
      </View>
      <Chevron height={16} primaryColor={colors.text.primary} width={16} />
    </Touchable>
  );
};

const styles = StyleSheet.create({
  card: {
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'space-between',
    marginTop: 24,
    padding: 12,
    borderWidth: 1,
    borderRadius: 10,
  },
  inner: { flexDirection: 'row', alignItems: 'center', flexShrink: 1, gap: 12 },
  text: { flexShrink: 1 },
});
