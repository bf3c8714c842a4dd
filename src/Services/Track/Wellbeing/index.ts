export { SCORE_SCREEN_QUERY } from './documents';
export { useGetWellbeingTrackerRetakeFrequency } from './useGetWellbeingTrackerRetakeFrequency';
export { useLatestScoreDate } from './useLatestScoreDate';
