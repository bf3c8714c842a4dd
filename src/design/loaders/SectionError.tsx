import { memo } from 'react';
import { StyleSheet, View } from 'react-native';

import { useTranslation } from '@/localisation/i18n';

import { AlertRegion, HideAccessibilityElements } from '../accessibility';
import { NoConnection } from '../icons';
import { Touchable } from '../pressables';
import { getHitSlopForSize, useRespondToMinDimension } from '../responsive';
import { BodyText } from '../text';
import { useTheme } from '../theme';
import { FontSizes } from '../tokens';

/** An error message with a retry button, for a section of a screen that failed to load. */
export const SectionError = memo(function SectionError({ onRetry }: { onRetry: () => void }) {
  const { t } = useTranslation('shared');
  const { colors, typography } = useTheme();
  const margins = useRespondToMinDimension(styles.phone, { S: styles.tablet });

  return (
    <View style={[styles.card, margins, { backgroundColor: colors.background.card }]}>
      <HideAccessibilityElements style={styles.picture}>
        <NoConnection
          height={40}
          primaryColor={colors.staticPalette.cornflower}
          secondaryColor={colors.text.primary}
          width={95}
        />
      </HideAccessibilityElements>
      <AlertRegion style={styles.title}>
        <BodyText
          align="center"
          color={colors.text.primary}
          sizes={[FontSizes.fontSize16]}
          weight={typography.fontWeights.medium}
        >
          {t('errors.section_error.title')}
        </BodyText>
      </AlertRegion>
      <Touchable
        accessibilityHint={t('errors.section_error.retry_button.a11y_hint')}
        accessibilityLabel={t('errors.section_error.retry_button.a11y_label')}
        hitSlop={getHitSlopForSize({ width: 48, height: 37 })}
        onPress={() => onRetry()}
        style={styles.retry}
      >
        <BodyText color={colors.text.link} sizes={[FontSizes.fontSize14]}>
          {t('errors.section_error.retry_button.text')}
        </BodyText>
      </Touchable>
    </View>
  );
});

const styles = StyleSheet.create({
  card: { alignItems: 'center', borderRadius: 8, paddingVertical: 20, paddingHorizontal: 16 },
  phone: { marginTop: 16, marginHorizontal: 16, marginBottom: 20 },
  tablet: { marginTop: 24, marginHorizontal: 20, marginBottom: 32 },
  picture: { marginBottom: 12 },
  title: { marginBottom: 8 },
  retry: { margin: -8, padding: 8 },
});
