import type { ApolloClient } from '@apollo/client';
import { useApolloClient } from '@apollo/client/react';
import type { NavigationAction } from '@react-navigation/native';
import { useEffect } from 'react';

import { LocalStoreKey, setItem } from '@/app/localstorage';
import { logException } from '@/app/logging';
import { getIsAuthenticated } from '@/Auth';
import { links } from '@/platform/links';

import { DEEPLINK_STATE_QUERY } from './deeplinkStateQuery';
import { explainSignedIn } from './explainSignedIn';
import { getActionFromPath } from './followLink';
import { getSubdomain, parseLink } from './parseLink';

/** The link that started the app, as it came. Its query may hold a token, and the cache is stored in the clear. */
let firstLink: string | undefined;

const withoutQuery = (link: string) => link.replace(/[?#].*/s, '');

/** Remembers the link that started the app until somebody has signed in. One that needs nobody signed in is explained. */
export const useSetDeeplinkState = (): void => {
  const client = useApolloClient();

  useEffect(() => {
    const remember = async () => {
      const link = await links.initialLink();
      if (!link) return;
      if (getIsAuthenticated()) {
        explainSignedIn(link);
        return;
      }
      firstLink = link;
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

interface SignedIn {
  client?: ApolloClient;
  navigation: { dispatch(action: NavigationAction): void };
}

/** Follows the link that started the app, once somebody has signed in. A link that leads nowhere is no failure. */
export const handleColdStartDeeplinkState = ({ client, navigation }: SignedIn): void => {
  try {
    const url = client?.readQuery({ query: DEEPLINK_STATE_QUERY })?.deeplinkState?.url;
    if (!client || !url) return;
    const { pathname, search, hash } = parseLink(firstLink ?? url);
    const action = getActionFromPath(pathname + search + hash);
    if (!action) return;
    firstLink = undefined;
    navigation.dispatch(action);
    client.writeQuery({ query: DEEPLINK_STATE_QUERY, data: { deeplinkState: null } });
  } catch {
    // The person is signed in all the same.
  }
};
