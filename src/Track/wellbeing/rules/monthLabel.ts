/** The name of a month, with the year when it isn't this one: "Jan '25". Months are counted from 0. */
export const mapYearToEveryMonthExceptThisYear = (names: readonly string[], month: number, year: number) => {
  const name = names[month] ?? '';
  return year === new Date().getFullYear() ? name : `${name} '${String(year).slice(2, 4)}`;
};
