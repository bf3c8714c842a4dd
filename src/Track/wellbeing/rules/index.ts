export { mapYearToEveryMonthExceptThisYear } from './mapYearToEveryMonthExceptThisYear';
export { daysRemaining, getIndexFrequencyText, hasCompletedIndexRecently } from './retakeInterval';
export { useNavigateToQuestionnaire } from './useNavigateToQuestionnaire';
