let clearFilters = () => {};

/** The filters' provider gives what empties them. Until then there are none. */
export const setClearPractitionerFilters = (clear: () => void) => {
  clearFilters = clear;
};

/** The next person must not read what this one was looking for help with. */
export const clearPractitionerFilters = () => clearFilters();
