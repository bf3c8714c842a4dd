import { ScrollView, StyleSheet } from 'react-native';

import { Button } from '@/design/Button';
import { formWidthStyle, MOBILE_PADDING } from '@/design/ContentContainer';
import { BodyText } from '@/design/text';
import { useTheme } from '@/design/theme';
import { FontSizes } from '@/design/tokens';
import { useTranslation } from '@/localisation';

interface SeriesReviewEmptyStateProps {
  seriesInProgress: boolean;
  navigateToSeries: () => void;
}

export const SeriesReviewEmptyState = ({ seriesInProgress, navigateToSeries }: SeriesReviewEmptyStateProps) => {
  const { t } = useTranslation('courses');
  const { primary } = useTheme().colors.text;

  return (
    <ScrollView contentContainerStyle={styles.content}>
      <BodyText align="center" color={primary} sizes={[FontSizes.fontSize24]}>
        {t('review.empty_state.title')}
      </BodyText>
      <BodyText align="center" color={primary} sizes={[FontSizes.fontSize16]} style={styles.subtitle}>
        {t('review.empty_state.subtitle')}
      </BodyText>
      <Button
        onPress={navigateToSeries}
        title={t(`review.empty_state.cta_button.${seriesInProgress ? 'continue' : 'begin'}_variant.text`)}
      />
    </ScrollView>
  );
};

const styles = StyleSheet.create({
  content: {
    ...formWidthStyle,
    flexGrow: 1,
    justifyContent: 'center',
    paddingHorizontal: MOBILE_PADDING,
    paddingVertical: 24,
  },
  subtitle: { marginTop: 12, marginBottom: 32 },
});
