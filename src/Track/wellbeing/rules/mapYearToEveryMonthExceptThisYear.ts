/**
 * Returns the name of a month. If the month isn't in the current year, the year is added: "Jan '25". `month` starts at
 * 0.
 */
export const mapYearToEveryMonthExceptThisYear = (names: readonly string[], month: number, year: number) => {
  const name = names[month] ?? '';
  return year === new Date().getFullYear() ? name : `${name} '${String(year).slice(2, 4)}`;
};
