import { StyleSheet, View } from 'react-native';

import { BodyText } from '@/design/text';
import { useTheme } from '@/design/theme';
import { FontSizes } from '@/design/tokens';

import { QuestionOutcome } from './QuestionOutcome';

interface QuestionReviewProps {
  questionNumber: number;
  questionText: string;
  /** The user's answer from before the course, or `null` if the user didn't answer. */
  before: number | null | undefined;
  after: number | null | undefined;
  minLabel: string;
  maxLabel: string;
}

export const QuestionReview = ({ questionNumber, questionText, before, after, ...labels }: QuestionReviewProps) => {
  const { colors, typography } = useTheme();

  return (
    <View style={styles.question}>
      <BodyText
        accessibilityRole="header"
        color={colors.text.primary}
        sizes={[FontSizes.fontSize24]}
        weight={typography.fontWeights.medium}
      >
        {questionNumber}. "{questionText}"
      </BodyText>
      {typeof before === 'number' && <QuestionOutcome {...labels} before value={before} />}
      {typeof after === 'number' && <QuestionOutcome {...labels} before={false} value={after} />}
    </View>
  );
};

const styles = StyleSheet.create({
  question: { gap: 16, marginBottom: 40 },
});
