import { cache, saveCache } from '@/state';
import { getObjectsToPersist } from '@/state/cache';

import { USER_ENTITLEMENTS_QUERY } from './entitlementsQuery';

/**
 * Removes cached content, so that the app fetches it again. Keeps the login state, the entitlements and the downloads.
 */
export const clearCachedQueries = (): void => {
  const entitlements = cache.readQuery({ query: USER_ENTITLEMENTS_QUERY });
  const { ROOT_QUERY, ...records } = cache.extract();
  const { __typename = 'Query', app } = ROOT_QUERY ?? {};
  cache.restore({ ROOT_QUERY: { __typename, app }, ...getObjectsToPersist(records) });
  if (entitlements) cache.writeQuery({ query: USER_ENTITLEMENTS_QUERY, data: entitlements });
  void saveCache();
};
