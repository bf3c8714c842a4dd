import { ApolloProvider } from '@apollo/client/react';
import type { PropsWithChildren } from 'react';

import { client } from './client';

export const StateProvider = ({ children }: PropsWithChildren) => (
  <ApolloProvider client={client}>{children}</ApolloProvider>
);
