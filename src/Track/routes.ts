/** The screens of the Track tab, with what each takes. */
export type TrackParamList = {
  WellbeingScore: undefined;
  MoodsScores: undefined;
};

/** The screens above the tabs. */
export type TrackAppParamList = {
  WellbeingAbout: undefined;
  WellbeingQuestionnaireNavigator: object | undefined;
  WellbeingCategoryScore: { name: string };
  MoodTrackerNavigator: object | undefined;
  AllCheckInsScores: undefined;
};
