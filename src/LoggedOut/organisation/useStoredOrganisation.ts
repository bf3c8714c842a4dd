import { skipToken, useQuery } from '@apollo/client/react';
import { useEffect, useState } from 'react';

import { getItem, LocalStoreKey } from '@/app/localstorage';
import { logException } from '@/app/logging';

import { SUBDOMAIN_QUERY } from './subdomainQuery';

/** The organisation that the person named, which the device remembers. */
export const useStoredOrganisation = () => {
  const [subdomain, setSubdomain] = useState<string | null>(null);

  useEffect(() => {
    getItem(LocalStoreKey.Subdomain).then(setSubdomain, logException);
  }, []);

  const { data } = useQuery(SUBDOMAIN_QUERY, subdomain ? { variables: { subdomain } } : skipToken);

  return { subdomain, companyName: data?.subDomain?.[0]?.groupName ?? subdomain };
};
