interface Country {
  id: string;
  name: string | null;
}

/** Converts countries to the options of a select field. `excludedCodes` must be in lower case. */
export const mapAndFilterCountries = (countries: readonly (Country | null)[], excludedCodes: readonly string[]) =>
  countries
    .filter((country) => country !== null)
    .filter(({ id }) => !excludedCodes.includes(id.toLowerCase()))
    .map(({ id, name }) => ({ value: id, label: name ?? id }));
