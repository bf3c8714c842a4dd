import { StyleSheet } from 'react-native';

import { BodyText } from '@/design/text';
import { useTheme } from '@/design/theme';
import { FontSizes } from '@/design/tokens';

const sizes = [FontSizes.fontSize16];

export const SeriesReviewHeader = ({ seriesName }: { seriesName: string }) => {
  const { colors, typography } = useTheme();
  const { bold, medium } = typography.fontWeights;

  return (
    <>
      <BodyText accessibilityRole="header" color={colors.text.primary} sizes={[FontSizes.fontSize24]} weight={medium}>
        Your outcomes
      </BodyText>
      <BodyText sizes={sizes} style={styles.body}>
        In this section you can see the impact of{' '}
        <BodyText sizes={sizes} weight={bold}>
          {seriesName}
        </BodyText>
        , comparing your Session 1 answers to those from the final Session.
      </BodyText>
    </>
  );
};

const styles = StyleSheet.create({
  body: { marginTop: 12 },
});
