import { StyleSheet, View } from 'react-native';

import { BodyText } from '@/design/text';
import { useTheme } from '@/design/theme';
import { FontSizes } from '@/design/tokens';

const NUMBER_OF_OPTIONS = 6;

/**
 * One of the six options of a question, shown as a circle. The user answers each question before and after the course.
 * A filled circle marks the later answer. A gap in the row of circles marks the earlier answer, because its circle has
 * the panel's colour.
 */
const Option = ({ isChosen, before }: { isChosen: boolean; before: boolean }) => {
  const { primary, background, border, staticPalette } = useTheme().colors;
  const chosenColor = before ? background.secondary : primary;

  return (
    <View
      style={[
        styles.dot,
        {
          backgroundColor: isChosen ? chosenColor : staticPalette.transparent,
          borderColor: isChosen ? staticPalette.transparent : border.secondary,
        },
      ]}
    />
  );
};

interface QuestionOutcomeProps {
  before: boolean;
  /** The number of the chosen option, starting at 1 on the left. */
  value: number;
  minLabel: string;
  maxLabel: string;
}

/** Shows how the user answered a question, either before or after the course. */
export const QuestionOutcome = ({ before, value, minLabel, maxLabel }: QuestionOutcomeProps) => {
  const { colors, typography } = useTheme();
  const title = before ? 'Before' : 'After';

  return (
    <View>
      <BodyText color={colors.text.primary} sizes={[FontSizes.fontSize16]} weight={typography.fontWeights.medium}>
        {title}
      </BodyText>
      <View
        accessibilityLabel={`${value} / ${NUMBER_OF_OPTIONS}`}
        accessibilityRole="image"
        accessible
        style={[styles.panel, { backgroundColor: colors.background.secondary }]}
      >
        {Array.from({ length: NUMBER_OF_OPTIONS }, (_, index) => (
          <Option before={before} isChosen={value === index + 1} key={index} />
        ))}
      </View>
      <View style={styles.labels}>
        {[minLabel, maxLabel].map((label, index) => (
          <BodyText allowFontScaling={false} key={index} sizes={[FontSizes.fontSize14]} style={styles.label}>
            {label}
          </BodyText>
        ))}
      </View>
    </View>
  );
};

const styles = StyleSheet.create({
  dot: { width: 20, height: 20, borderWidth: 1, borderRadius: 10 },
  panel: { flexDirection: 'row', justifyContent: 'space-between', marginVertical: 8, borderRadius: 4, padding: 20 },
  labels: { flexDirection: 'row', justifyContent: 'space-between', gap: 16 },
  label: { flexShrink: 1, textTransform: 'uppercase' },
});
