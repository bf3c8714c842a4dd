export { readUserLocation } from './location/readUserLocation';
export { CANADA, COUNTRIES_REQUIRING_STATES, getStatesForCountry } from './location/states';
export { useLocationData } from './location/useLocationData';
export { usePractitionerCountries } from './location/usePractitionerCountries';
