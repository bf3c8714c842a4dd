import type { NavigatorScreenParams } from '@react-navigation/native';

import type { AnalyticsProperties } from '@/platform/contract';

import type { ScoreBand } from './charts/band/findScoreBand';
import type { DatedScore } from './charts/trend/getChartDataPointWithLabel';
import type { MoodTrackerParamList } from './checkIn/routes';
import type { QuestionnaireParamList } from './wellbeing/questionnaire/routes';
import type { CategoryScore } from './wellbeing/scores/scores';

export type TrackParamList = {
  WellbeingScore: undefined;
  MoodsScores: undefined;
};

interface CategoryScoreParams extends CategoryScore {
  /** Shown in the screen's header. */
  title: string;
  bands: readonly ScoreBand[];
  /** Newest first. */
  scoreOverTime?: readonly DatedScore[];
  analyticsProps: AnalyticsProperties;
}

/** These screens cover the tab bar. */
export type TrackFullScreenParamList = {
  WellbeingAbout: undefined;
  WellbeingQuestionnaireNavigator: NavigatorScreenParams<QuestionnaireParamList> | undefined;
  WellbeingCategoryScore: CategoryScoreParams;
  MoodTrackerNavigator: NavigatorScreenParams<MoodTrackerParamList> | undefined;
  AllCheckInsScores: undefined;
};
