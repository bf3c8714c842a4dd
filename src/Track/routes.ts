import type { NavigatorScreenParams } from '@react-navigation/native';

import type { Properties } from '@/platform/contract';

import type { Band } from './charts/band/findBand';
import type { ScorePoint } from './charts/trend/chartDataPoint';
import type { MoodTrackerParamList } from './checkIn/routes';
import type { QuestionnaireParamList } from './wellbeing/questionnaire/routes';
import type { CategoryScore } from './wellbeing/scores/scores';

/** The screens of the Track tab, with what each takes. */
export type TrackParamList = {
  WellbeingScore: undefined;
  MoodsScores: undefined;
};

interface CategoryScoreParams extends CategoryScore {
  /** The same as the name. */
  title: string;
  bands: readonly Band[];
  /** From the newest to the oldest. */
  scoreOverTime?: readonly ScorePoint[];
  analyticsProps: Properties;
}

/** The screens above the tabs. */
export type TrackAppParamList = {
  WellbeingAbout: undefined;
  WellbeingQuestionnaireNavigator: NavigatorScreenParams<QuestionnaireParamList> | undefined;
  WellbeingCategoryScore: CategoryScoreParams;
  MoodTrackerNavigator: NavigatorScreenParams<MoodTrackerParamList> | undefined;
  AllCheckInsScores: undefined;
};
