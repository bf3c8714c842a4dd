import { StyleSheet, View } from 'react-native';

import { BodyText } from '@/design/text';
import { FontSizes } from '@/design/tokens';
import { useTranslation } from '@/localisation';

import { QuestionBackButton } from './QuestionBackButton';

interface QuestionnaireProgressProps {
  handleBackButtonPress: () => void;
  /** The first question has the number 1. */
  currentQuestionNumber: number;
  questionsCount: number;
}

/** Shows the number of the current question. From the second question on, also shows a back button. */
export const QuestionnaireProgress = ({
  handleBackButtonPress,
  currentQuestionNumber,
  questionsCount,
}: QuestionnaireProgressProps) => {
  const { t } = useTranslation('shared');

  return (
    <View style={styles.row}>
      {currentQuestionNumber > 1 && <QuestionBackButton onPress={handleBackButtonPress} />}
      <BodyText align="right" maxFontSizeMultiplier={1.5} sizes={[FontSizes.fontSize14]} style={styles.position}>
        {t('radio_question.position', { current: currentQuestionNumber, total: questionsCount })}
      </BodyText>
    </View>
  );
};

const styles = StyleSheet.create({
  row: { flexDirection: 'row', alignItems: 'center', minHeight: 24 },
  position: { flex: 1 },
});
