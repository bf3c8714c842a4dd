import { ApolloLink } from '@apollo/client';
import { SetContextLink } from '@apollo/client/link/context';

import { secureGetItem, SecureStoreKey } from '@/app/secureStorage';
import { getUserLocale } from '@/localisation';

const authLink = new SetContextLink(async ({ headers }) => {
  const token = await secureGetItem(SecureStoreKey.UserToken);
  return { headers: { ...headers, ...(token && { 'x-api-key': token }) } };
});

const localeLink = new SetContextLink(({ headers }) => ({ headers: { ...headers, 'x-user-locale': getUserLocale() } }));

/** What every request passes, in this order, between the links of its own endpoint and the transport. */
export const createRequestChain = (transport: ApolloLink, leadingLinks: readonly ApolloLink[] = []): ApolloLink =>
  ApolloLink.from([...leadingLinks, authLink, localeLink, transport]);
