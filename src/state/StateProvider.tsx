import { ApolloProvider } from '@apollo/client/react';
import type { PropsWithChildren } from 'react';

import { client } from './client';
import { WithOfflineState } from './WithOfflineState';

export const StateProvider = ({ children }: PropsWithChildren) => (
  <ApolloProvider client={client}>
    <WithOfflineState>{children}</WithOfflineState>
  </ApolloProvider>
);
