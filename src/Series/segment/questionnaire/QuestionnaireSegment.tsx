import { useLayoutEffect, useState } from 'react';

import { ignoreQuickSecondPress } from '@/app/navigation/presses';
import { track } from '@/app/tracking';
import { DataStates } from '@/Common/DataStates';

import { removeNulls } from '../../data/serviceLists';
import { useCombinedQueryStates } from '../../useCombinedQueryStates';
import { SegmentHeader } from '../SegmentHeader';
import { getSegmentAnalyticsProps } from '../getSegmentAnalyticsProps';
import type { OpenedSegment } from '../useOpenedSegment';
import { useReadingTimer } from '../useReadingTimer';
import { ImpactQuestions } from './ImpactQuestions';
import { QuestionnaireIntro } from './QuestionnaireIntro';
import { QuestionnaireOutro } from './QuestionnaireOutro';
import { Questions } from './Questions';
import type { CourseImpactAnswer, RatingAnswer } from './answersSender';
import { type SeriesQuestionnaire, useSeriesQuestionnaire } from './useSeriesQuestionnaire';

type Step = 'intro' | 'ratings' | 'impact' | 'outro';

const Questionnaire = ({ opened, series }: { opened: OpenedSegment; series: SeriesQuestionnaire }) => {
  const { segment } = opened;
  const [step, setStep] = useState<Step>('intro');
  const [ratings, setRatings] = useState<readonly RatingAnswer[]>([]);
  const [impactAnswers, setImpactAnswers] = useState<readonly CourseImpactAnswer[]>([]);
  useLayoutEffect(ignoreQuickSecondPress, [step]);

  const header = <SegmentHeader {...opened} />;
  const isEndOfSeries = segment.isLastDay && segment.isLastSegment;
  const questions = removeNulls(series.questions);
  const impactQuestions = isEndOfSeries ? removeNulls(series.impactQuestionnaire?.questions) : [];
  const totalQuestions = questions.length + impactQuestions.length;
  const stepAfterRatings = impactQuestions.length > 0 ? 'impact' : 'outro';
  const isInitialQuestionnaire = segment.dayNumber === 1;
  const seriesTitle = series.title ?? '';

  switch (step) {
    case 'intro':
      return (
        <QuestionnaireIntro
          header={header}
          isInitialQuestionnaire={isInitialQuestionnaire}
          onBegin={() => {
            setStep(questions.length > 0 ? 'ratings' : stepAfterRatings);
            track('series-segment-started', getSegmentAnalyticsProps(segment));
          }}
          seriesTitle={seriesTitle}
        />
      );
    case 'ratings':
      return (
        <Questions
          givenAnswers={ratings}
          header={header}
          onFinish={(answers) => {
            setRatings(answers);
            setStep(stepAfterRatings);
          }}
          questions={questions}
          totalQuestions={totalQuestions}
        />
      );
    case 'impact':
      return (
        <ImpactQuestions
          header={header}
          onFinish={(answers) => {
            setImpactAnswers(answers);
            setStep('outro');
          }}
          onLeave={() => setStep('ratings')}
          questions={impactQuestions}
          totalQuestions={totalQuestions}
        />
      );
    case 'outro':
      return (
        <QuestionnaireOutro
          answers={{
            seriesId: segment.seriesId,
            slug: segment.slug,
            isInitialQuestionnaire,
            ratings,
            impactAnswers,
            impactVersion: series.impactQuestionnaire?.version ?? '',
          }}
          header={header}
          segment={segment}
          seriesTitle={seriesTitle}
        />
      );
  }
};

/** Asks the same questions before and after a course. After the course, it also asks what effect the course had. */
export const QuestionnaireSegment = (opened: OpenedSegment) => {
  useReadingTimer();
  const { series, singleSeriesLoading, refetch } = useSeriesQuestionnaire(opened.segment);
  const states = useCombinedQueryStates(series, [{ loading: singleSeriesLoading, refetch }]);

  return <DataStates {...states}>{series && <Questionnaire opened={opened} series={series} />}</DataStates>;
};
