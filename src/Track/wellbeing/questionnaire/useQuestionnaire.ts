import { useNavigation } from '@react-navigation/native';
import type { NativeStackNavigationProp } from '@react-navigation/native-stack';
import { useEffect, useEffectEvent, useRef, useState } from 'react';

import { logException } from '@/app/logging';
import { expectAnyPress } from '@/app/navigation/quickPresses';
import { WellbeingRouteNames } from '@/app/navigation/routeNames';
import { track } from '@/app/tracking';
import { logEvent, updateInteractionSession } from '@/app/tracking/serverside';
import { device } from '@/platform/device';

import type { QuestionnaireRun } from './questionnaireRun';
import type { Question } from './questions';
import type { QuestionnaireParamList, Response } from './routes';

/** How long an answer can be seen before the next question comes. In milliseconds. */
const NEXT_STEP_DELAY = 500;

/** This event takes no properties, not even the time that others have. */
const reportStart = async () => {
  await updateInteractionSession();
  await logEvent({ eventName: 'WELLBEING_TRACKER_STARTED' });
};

/** From the first question, or where the run was left, to the screen on which the answers are handed in. */
export const useQuestionnaire = (questions: readonly Question[], version: string | null, run: QuestionnaireRun) => {
  const navigation = useNavigation<NativeStackNavigationProp<QuestionnaireParamList>>();
  const [sessionId] = useState(device.uuid);
  const [progress] = useState(() => run.getProgress(version));
  const [position, setPosition] = useState(progress.position);
  const [responses, setResponses] = useState(progress.responses);
  const nextStep = useRef<ReturnType<typeof setTimeout>>(undefined);

  const report = (event: string, index: number) =>
    track(event, {
      sessionId,
      title: questions[index]?.questionText,
      position: index + 1,
      remaining: questions.length - index - 1,
    });

  const openLastScreen = (completed: readonly Response[]) => {
    expectAnyPress();
    navigation.navigate(WellbeingRouteNames.QuestionnaireSubmit, {
      completedQuestionnaire: { questionnaireVersion: version, responses: completed },
      sessionId,
      analyticsProps: { sessionId },
    });
  };

  const begin = useEffectEvent(() => {
    track('index-started', { sessionId, indexVersion: version });
    report('index-question-opened', position);
    reportStart().catch(logException);
    const isAnswered = responses.some(({ questionId }) => questionId === questions[position]?.id);
    // Only an answer leads on, and there's none left to give.
    if (isAnswered && position === questions.length - 1) openLastScreen(responses);
  });
  const close = useEffectEvent(() => {
    report('index-closed', position);
    run.leave({ version, position, responses });
  });

  useEffect(() => {
    begin();
    return () => {
      // Whoever has left isn't taken back by an answer.
      clearTimeout(nextStep.current);
      close();
    };
  }, []);

  const answer = (response: Response) => {
    const chosen = [...responses.filter(({ questionId }) => questionId !== response.questionId), response];

    const goOn = () => {
      if (position < questions.length - 1) {
        report('index-question-opened', position + 1);
        setPosition(position + 1);
      } else {
        openLastScreen(chosen);
      }
    };

    setResponses(chosen);
    clearTimeout(nextStep.current);
    nextStep.current = setTimeout(goOn, NEXT_STEP_DELAY);
  };

  const goBack = () => {
    // Or the answer just given would lead on again.
    clearTimeout(nextStep.current);
    setPosition(position - 1);
  };

  return { position, responses, answer, goBack };
};
