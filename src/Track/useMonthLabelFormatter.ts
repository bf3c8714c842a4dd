import { useTranslation, uppercaseText } from '@/localisation';

import { mapYearToEveryMonthExceptThisYear } from './wellbeing/rules';

const months = ['jan', 'feb', 'mar', 'apr', 'may', 'jun', 'jul', 'aug', 'sep', 'oct', 'nov', 'dec'] as const;

/** Returns a function that formats a month as a chart label. `month` 0 is January. */
export const useMonthLabelFormatter = () => {
  const { t } = useTranslation('shared');
  const names = months.map((month) => t(`months.${month}`));

  return (month: number, year: number) => uppercaseText(mapYearToEveryMonthExceptThisYear(names, month, year));
};
