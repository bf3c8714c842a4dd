import { client } from './client';

/**
 * Returns a function for the option `refetchQueries`. The function returns the names of those queries that mounted
 * screens use. Apollo Client would log a warning for the others.
 */
export const limitToActiveQueries =
  (...queryNames: readonly string[]) =>
  () =>
    queryNames.filter((name) => [...client.getObservableQueries()].some(({ queryName }) => queryName === name));
