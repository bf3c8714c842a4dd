import { useLazyQuery } from '@apollo/client/react';
import { useCallback } from 'react';

import { SUBDOMAIN_QUERY } from './documents';

/** Looks an organisation up once told to. What the cache knows doesn't count until the service has answered. */
export const useSubdomainLazyQuery = () => {
  const [run, { called, loading, data, error }] = useLazyQuery(SUBDOMAIN_QUERY, { notifyOnNetworkStatusChange: true });
  const isDone = called && !loading;
  const organisation = data?.subDomain?.[0] ?? null;
  const failure = error ?? (organisation ? null : new Error('Subdomain not found'));

  const fetchSubdomain = useCallback(
    (subdomain: string) => {
      // The state tells a failure.
      run({ variables: { subdomain } }).catch(() => undefined);
    },
    [run],
  );

  return [
    fetchSubdomain,
    { called, loading, data: isDone ? organisation : null, error: isDone ? failure : null },
  ] as const;
};
