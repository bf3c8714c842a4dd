export { mapYearToEveryMonthExceptThisYear } from './monthLabel';
export { daysRemaining, getIndexFrequencyText, hasCompletedIndexRecently } from './retakeInterval';
export { useNavigateToQuestionnaire } from './useNavigateToQuestionnaire';
