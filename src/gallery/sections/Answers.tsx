import { useState } from 'react';
import { StyleSheet, View } from 'react-native';

import { QuestionBackButton, QuestionnaireProgress, RadioButton } from '@/Common/answerControls';

import { GalleryExample, GalleryPage } from '../GalleryPage';

const ANSWERS = ['Never', 'Rarely', 'Sometimes', 'Often', 'Always'];

export default function QuestionnaireControlsGallery() {
  const [selectedIndex, setSelectedIndex] = useState(1);
  const [questionNumber, setQuestionNumber] = useState(3);

  return (
    <GalleryPage>
      <GalleryExample title="Answers on a scale">
        <View accessibilityLabel="I sleep well." accessibilityRole="radiogroup" style={styles.row}>
          {ANSWERS.map((answer, index) => (
            <RadioButton
              accessibilityLabel={answer}
              index={index}
              key={answer}
              onPress={() => setSelectedIndex(index)}
              resetAnimation={selectedIndex !== index}
              selectedIndex={selectedIndex}
            />
          ))}
        </View>
      </GalleryExample>
      <GalleryExample title="Back by one question">
        <QuestionBackButton onPress={() => undefined} />
      </GalleryExample>
      <GalleryExample title="The first question, and one after it">
        <QuestionnaireProgress currentQuestionNumber={1} handleBackButtonPress={() => undefined} questionsCount={21} />
        <QuestionnaireProgress
          currentQuestionNumber={questionNumber}
          handleBackButtonPress={() => setQuestionNumber(questionNumber - 1)}
          questionsCount={21}
        />
      </GalleryExample>
    </GalleryPage>
  );
}

const styles = StyleSheet.create({
  row: { flexDirection: 'row', justifyContent: 'space-between' },
});
