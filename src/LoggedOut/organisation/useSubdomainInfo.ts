import type { ErrorLike } from '@apollo/client';
import { skipToken, useQuery } from '@apollo/client/react';
import type { ResultOf } from 'gql.tada';

import { SUBDOMAIN_QUERY } from './documents';

export { AuthTypeEnum } from '@/Auth/types';

type Organisation = NonNullable<NonNullable<ResultOf<typeof SUBDOMAIN_QUERY>['subDomain']>[number]>;

type SubdomainInfo = Partial<Organisation> & {
  loading: boolean;
  error?: ErrorLike;
  /** Retries the request for the organisation. Only set if the request has failed. */
  refetchOrganisation?: () => Promise<Organisation | null | undefined>;
};

/**
 * Fetches an organisation's settings for sign-in and registration. While the organisation is unknown, `groupName`
 * contains the subdomain.
 */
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
  const refetchOrganisation = async () => (await refetch()).data?.subDomain?.[0];
  return { groupName: subdomain, loading, error, refetchOrganisation: error && refetchOrganisation };
};
