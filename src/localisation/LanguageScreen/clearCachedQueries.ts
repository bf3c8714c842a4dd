import { cache, saveCache } from '@/state';
import { getObjectsToPersist } from '@/state/cache';

/** Has all content fetched again in the new language. Who is signed in, and the downloads, stay. */
export const clearCachedQueries = (): void => {
  const { ROOT_QUERY, ...records } = cache.extract();
  const { __typename = 'Query', app } = ROOT_QUERY ?? {};
  cache.restore({ ROOT_QUERY: { __typename, app }, ...getObjectsToPersist(records) });
  void saveCache();
};
