import type { ApolloClient } from '@apollo/client';
import type { NavigationAction } from '@react-navigation/native';

import { parseLink } from '../parseLink';
import { DEEPLINK_STATE_QUERY } from './deeplinkStateQuery';
import { getActionFromPath } from './followLink';

interface SignedIn {
  client?: ApolloClient;
  navigation: { dispatch(action: NavigationAction): void };
}

/** Follows the link that started the app, once somebody has signed in. A link that leads nowhere is no failure. */
export const handleColdStartDeeplinkState = ({ client, navigation }: SignedIn): void => {
  try {
    const url = client?.readQuery({ query: DEEPLINK_STATE_QUERY })?.deeplinkState?.url;
    const action = url && getActionFromPath(parseLink(url).pathname);
    if (!client || !action) return;
    navigation.dispatch(action);
    client.writeQuery({ query: DEEPLINK_STATE_QUERY, data: { deeplinkState: null } });
  } catch {
    // The person is signed in all the same.
  }
};
