import { client } from './client';

/**
 * Returns those of the given queries that mounted screens use. Pass only these to `refetchQueries`, because Apollo
 * Client logs a warning for the others.
 */
export const filterActiveQueryNames = (...queryNames: readonly string[]) =>
  queryNames.filter((name) => [...client.getObservableQueries()].some(({ queryName }) => queryName === name));
