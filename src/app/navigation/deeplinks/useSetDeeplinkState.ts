import { useApolloClient } from '@apollo/client/react';
import { useEffect } from 'react';

import { LocalStoreKey, setItem } from '@/app/localstorage';
import { logException } from '@/app/logging';
import { getIsAuthenticated } from '@/Auth';
import { links } from '@/platform/links';

import { DEEPLINK_STATE_QUERY } from './deeplinkStateQuery';
import { getSubdomain } from './getSubdomain';

/** The query may hold a token, and the cache is stored in the clear. */
const withoutQuery = (link: string) => link.replace(/[?#].*/s, '');

/** Remembers the link that started the app until somebody has signed in. */
export const useSetDeeplinkState = (): void => {
  const client = useApolloClient();

  useEffect(() => {
    const remember = async () => {
      if (getIsAuthenticated()) return;
      const link = await links.initialLink();
      if (!link) return;
      client.writeQuery({
        query: DEEPLINK_STATE_QUERY,
        data: { deeplinkState: { __typename: 'DeeplinkState', url: withoutQuery(link) } },
      });
      const subdomain = getSubdomain(link);
      if (subdomain) await setItem(LocalStoreKey.TempSubdomain, subdomain);
    };
    remember().catch(logException);
  }, [client]);
};
