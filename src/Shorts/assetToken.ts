import type { ApolloClient } from '@apollo/client';
import { useFragment } from '@apollo/client/react';

import { ASSET_TOKEN } from './downloads/documents';

/** The latest, whichever answer brought it. */
const latest = { fragment: ASSET_TOKEN, from: { __typename: 'AssetToken' } } as const;

/** Each answer brings a new one, and nothing is drawn anew for that. */
export const readAssetToken = (client: ApolloClient) => client.cache.readFragment(latest)?.assetToken ?? undefined;

/** For what has to wait for a new one. */
export const useLatestAssetToken = () => useFragment(latest).data.assetToken;
