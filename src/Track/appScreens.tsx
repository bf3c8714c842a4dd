export { AllCheckInsScreen } from './allCheckIns';
export * from './charts';
export { MoodTrackerNavigator } from './checkIn';
export { TrackNavigatorScreen } from './TrackNavigatorScreen';
export { AboutScreen } from './wellbeing/about/AboutScreen';
export { CategoryScoreScreen } from './wellbeing/category/CategoryScoreScreen';
export { QuestionnaireNavigatorScreen } from './wellbeing/questionnaire';
