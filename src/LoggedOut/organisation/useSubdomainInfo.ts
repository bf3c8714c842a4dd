import type { ErrorLike } from '@apollo/client';
import { skipToken, useQuery } from '@apollo/client/react';
import type { ResultOf } from 'gql.tada';

import { SUBDOMAIN_QUERY } from './documents';

export { AuthTypeEnum } from '@/Auth/types';

type Organisation = NonNullable<NonNullable<ResultOf<typeof SUBDOMAIN_QUERY>['subDomain']>[number]>;

type SubdomainInfo = Partial<Organisation> & {
  loading: boolean;
  error?: ErrorLike;
  /** There when no answer came. */
  lookUpAgain?: () => Promise<Organisation | null | undefined>;
};

/** What signing in and registering depend on. Without an answer the subdomain stands for the organisation's name. */
export const useSubdomainInfo = ({ subdomain }: { subdomain?: string | null }): SubdomainInfo => {
  const { data, loading, error, refetch } = useQuery(
    SUBDOMAIN_QUERY,
    subdomain ? { variables: { subdomain } } : skipToken,
  );

  if (!subdomain) return { groupName: '', loading: false, error: new Error('Subdomain is not provided') };
  const [organisation] = data?.subDomain ?? [];
  if (organisation) return { ...organisation, loading };
  if (data?.subDomain) {
    return { groupName: subdomain, loading: false, error: new Error(`No subdomain found for ${subdomain}`) };
  }
  const lookUpAgain = async () => (await refetch()).data?.subDomain?.[0];
  return { groupName: subdomain, loading, error, lookUpAgain: error && lookUpAgain };
};
