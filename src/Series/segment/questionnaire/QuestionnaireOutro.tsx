import { useNavigation } from '@react-navigation/native';
import { type ReactNode, useEffect, useRef, useState } from 'react';
import type { Text } from 'react-native';

import { setAccessibilityFocusLater, useAnnounceAlert } from '@/design/accessibility';
import { showToast } from '@/design/Toast';
import { useTranslation } from '@/localisation';
import { useTimerDispatch } from '@/MediaPlayer';

import { NextStepButton } from '../../completion/NextStepButton';
import { onSegmentFinished } from '../../completion/recordSegment';
import { useCompleteSegment } from '../../completion/useCompleteSegment';
import type { SegmentProps } from '../useOpenedSegment';
import { type Answers, createSubmission, onAnswersSavedAfterAll } from './submitAnswers';
import { TextStep } from './TextStep';

interface QuestionnaireOutroProps {
  header: ReactNode;
  answers: Answers;
  seriesTitle: string;
  segment: SegmentProps;
}

/** Hands in the answers. */
export const QuestionnaireOutro = ({ header, answers, seriesTitle, segment }: QuestionnaireOutroProps) => {
  const { t } = useTranslation('courses');
  const navigation = useNavigation();
  const timer = useTimerDispatch();
  const completion = useCompleteSegment(segment);
  const [submit] = useState(createSubmission);
  const [status, setStatus] = useState<'idle' | 'submitting' | 'failed'>('idle');
  const failure = t('segment.questionnaire.outro.submission_error');
  const error = status === 'failed' ? failure : undefined;
  useAnnounceAlert(error);
  const thanks = useRef<Text>(null);
  // The answer that was pressed last is gone.
  useEffect(() => setAccessibilityFocusLater(thanks, 500), []);
  useEffect(() => onAnswersSavedAfterAll((saved) => saved === answers && setStatus('idle')), [answers]);

  const handIn = async () => {
    // Whoever has opened the questions anew since isn't taken out of them.
    const finishedAt = Date.now();
    setStatus('submitting');
    // Whoever went back during a slow answer may have handed in twice, and the first has finished the segment.
    let isFinished = false;
    const stopFollowing = onSegmentFinished(({ segmentId }) => (isFinished ||= segmentId === segment.segmentId));
    try {
      const isLast = await submit(answers, navigation.isFocused);
      setStatus('idle');
      if (isLast && !isFinished) timer.stop(({ total }) => void completion.completeSegment(total, finishedAt));
    } catch {
      setStatus('failed');
      // Whoever has left would find the questions unanswered.
      if (!navigation.isFocused()) showToast({ type: 'error', text: failure });
    } finally {
      stopFollowing();
    }
  };

  const [farewell, label] = answers.isInitialQuestionnaire
    ? [
        t('segment.questionnaire.outro.body_2.course_start', { course_title: seriesTitle }),
        t('segment.questionnaire.outro.next_step_button.label_start'),
      ]
    : [t('segment.questionnaire.outro.body_2.course_end'), t('segment.questionnaire.outro.next_step_button.label_end')];

  return (
    <TextStep
      error={error}
      firstRef={thanks}
      header={header}
      paragraphs={[t('segment.questionnaire.outro.body_1'), farewell]}
    >
      <NextStepButton completion={completion} loading={status === 'submitting'} onPress={handIn} title={label} />
    </TextStep>
  );
};
