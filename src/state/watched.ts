import { client } from './client';

/** Of these queries those that a screen watches now. Apollo Client complains about refetching any other. */
export const watched =
  (...names: readonly string[]) =>
  () =>
    names.filter((name) => [...client.getObservableQueries()].some(({ queryName }) => queryName === name));
