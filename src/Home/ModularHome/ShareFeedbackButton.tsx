import { StyleSheet, View } from 'react-native';

import { useFeedbackSurvey } from '@/Assistant';
import { Button, ButtonVariant } from '@/design/Button';
import { Feedback } from '@/design/icons';
import { BubbleLoader } from '@/design/loaders';
import { HeadingText } from '@/design/text';
import { useTheme } from '@/design/theme';
import { FontSizes } from '@/design/tokens';
import { BASE_SURVEY_URL } from '@/env';
import { useTranslation } from '@/localisation';

/** Button that opens a feedback survey about the Home tab. */
export const ShareFeedbackButton = () => {
  const { t } = useTranslation('homepage');
  const { colors, typography } = useTheme();
  const { openSurvey, isOpening } = useFeedbackSurvey(BASE_SURVEY_URL);
  const label = t('modular_homepage.share_feedback_cta.navigate_button.label');
  const color = colors.background.inverse;

  return (
    <View style={styles.container}>
      {isOpening ? (
        <BubbleLoader bubbleColor={colors.text.secondary} size={8} />
      ) : (
        <Button
          accessibilityHint={label}
          accessibilityLabel={label}
          onPress={() => void openSurvey()}
          variant={ButtonVariant.Ghost}
        >
          <View style={styles.content}>
            <Feedback height={16} primaryColor={color} width={16} />
            <HeadingText
              color={color}
              sizes={[FontSizes.fontSize16]}
              style={styles.label}
              weight={typography.fontWeights.semiBold}
            >
              {label}
            </HeadingText>
          </View>
        </Button>
      )}
    </View>
  );
};

const styles = StyleSheet.create({
  // The minimum height prevents the page from moving when the loading indicator replaces the button.
  container: { justifyContent: 'center', minHeight: 52, marginTop: -32 },
  content: { flexDirection: 'row', alignItems: 'center', gap: 8 },
  label: { flexShrink: 1, marginRight: 8 },
});
