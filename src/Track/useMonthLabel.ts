import { useTranslation, writeInCapitals } from '@/localisation';

import { mapYearToEveryMonthExceptThisYear } from './wellbeing/rules';

const months = ['jan', 'feb', 'mar', 'apr', 'may', 'jun', 'jul', 'aug', 'sep', 'oct', 'nov', 'dec'] as const;

/** Names months as the charts do. They're counted from 0. */
export const useMonthLabel = () => {
  const { t } = useTranslation('shared');
  const names = months.map((month) => t(`months.${month}`));

  return (month: number, year: number) => writeInCapitals(mapYearToEveryMonthExceptThisYear(names, month, year));
};
