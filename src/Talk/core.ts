let clearFilters = () => {};

/** Registers the function that clears the practitioner filters. Called by `PractitionerFiltersProvider`. */
export const setClearFiltersCallback = (clear: () => void) => {
  clearFilters = clear;
};

/** Called at logout, because the filters reveal what the user needs help with. */
export const clearPractitionerFilters = () => clearFilters();
