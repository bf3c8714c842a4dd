import { useNavigation } from '@react-navigation/native';
import { useRef } from 'react';
import { ScrollView, StyleSheet, type Text, View } from 'react-native';

import { RadioButton } from '@/Common/answerControls';
import { HideAccessibilityElements, useAssignFocus } from '@/design/accessibility';
import { BodyText, FeatureText, type ResponsiveTextProps } from '@/design/text';
import { useTheme } from '@/design/theme';
import { FontSizes } from '@/design/tokens';
import { useTranslation } from '@/localisation';

import type { Question } from './questions';
import type { QuestionAnswer } from './routes';

/** Receives the screen reader's focus when the screen opens. Pass a new `key` to focus the next question. */
const QuestionText = (props: ResponsiveTextProps) => {
  const focusRef = useRef<Text>(null);
  useAssignFocus({ navigation: useNavigation(), focusRef, timeout: 500 });
  return (
    <FeatureText accessibilityRole="header" lineHeight={40} ref={focusRef} sizes={[FontSizes.fontSize32]} {...props} />
  );
};

interface QuestionnaireQuestionProps {
  question: Question;
  /** Starts at 1. */
  questionNumber: number;
  questionsCount: number;
  response: QuestionAnswer | undefined;
  handleSelectResponse: (response: QuestionAnswer) => void;
}

export const QuestionnaireQuestion = ({
  question: { id: questionId, preQuestionText, questionText, minimum, maximum, responseOptions },
  questionNumber,
  questionsCount,
  response,
  handleSelectResponse,
}: QuestionnaireQuestionProps) => {
  const { t } = useTranslation('tevoli_index');
  const { primary } = useTheme().colors.text;
  const selectedIndex = responseOptions.findIndex(({ id }) => id === response?.responseId);

  return (
    <>
      <ScrollView contentContainerStyle={styles.question}>
        <QuestionText
          accessibilityLabel={t('questionnaire.question.a11y_label', {
            question_number: questionNumber,
            question_count: questionsCount,
            question_text: `${preQuestionText} ${questionText}`,
          })}
          color={primary}
          key={questionId}
        >
          {preQuestionText}
          {'\n'}
          {questionText}
        </QuestionText>
      </ScrollView>
      <View accessibilityLabel={questionText} accessibilityRole="radiogroup" style={styles.scale}>
        {responseOptions.map(({ id: responseId, responseLabel }, index) => (
          <RadioButton
            accessibilityLabel={responseLabel ?? `${index + 1}`}
            index={index}
            // With the index as the key, React reuses the buttons for every question. New buttons would skip the
            // animation of the selected answer when the user returns to a question.
            key={index}
            onPress={() => handleSelectResponse({ questionId, responseId })}
            resetAnimation={index !== selectedIndex}
            selectedIndex={selectedIndex}
            testID={`answer${index + 1}`}
          />
        ))}
      </View>
      <HideAccessibilityElements style={styles.scale}>
        {[minimum, maximum].map((label, index) => (
          <BodyText
            align={index === 0 ? 'left' : 'right'}
            allowFontScaling={false}
            key={index}
            sizes={[FontSizes.fontSize12]}
            style={styles.end}
          >
            {label}
          </BodyText>
        ))}
      </HideAccessibilityElements>
    </>
  );
};

const styles = StyleSheet.create({
  question: { paddingVertical: 24 },
  scale: { flexDirection: 'row', justifyContent: 'space-between' },
  end: { maxWidth: '45%', marginTop: 8, marginBottom: 24, textTransform: 'uppercase' },
});
