import type { ApolloClient } from '@apollo/client';

import { GetBrazeSdkAuthenticationQuery } from './brazeSdkAuthenticationQuery';

/** A signed token that proves to the messaging service who the person is. It is never kept. */
export const brazeSdkAuthentication = (client: ApolloClient) =>
  client.query({ query: GetBrazeSdkAuthenticationQuery, fetchPolicy: 'no-cache' });
