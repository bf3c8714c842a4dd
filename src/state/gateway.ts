import type { ApolloClient, DefaultContext, OperationVariables, TypedDocumentNode } from '@apollo/client';
import { useQuery } from '@apollo/client/react';
import type { DocumentDecoration } from 'gql.tada';

import { client, ClientTypes } from './client';

/** What `gatewayGraphql` writes. Documents of the main API have a `kind`. */
type GatewayDocument<Data, Variables> = DocumentDecoration<Data, Variables> & { kind?: never };

interface Query<Data, Variables> extends Pick<ApolloClient.QueryOptions, 'fetchPolicy'> {
  query: GatewayDocument<Data, Variables>;
  variables: NoInfer<Variables>;
  context?: DefaultContext;
}

interface Mutation<Data, Variables> extends Pick<
  ApolloClient.MutateOptions<Data>,
  'refetchQueries' | 'awaitRefetchQueries'
> {
  mutation: GatewayDocument<Data, Variables>;
  variables: NoInfer<Variables>;
  context?: DefaultContext;
}

const context = { clientName: ClientTypes.BE_GATEWAY };

const open = <Data, Variables>(document: GatewayDocument<Data, Variables>) =>
  document as object as TypedDocumentNode<Data, Variables>;

/** As the client's own functions, for documents of the practitioner gateway alone. */
export const gateway = {
  query: <Data, Variables extends OperationVariables>({ query, ...options }: Query<Data, Variables>) =>
    client.query({ ...options, query: open(query), context: { ...options.context, ...context } }),

  mutate: <Data, Variables extends OperationVariables>({ mutation, ...options }: Mutation<Data, Variables>) =>
    client.mutate({ ...options, mutation: open(mutation), context: { ...options.context, ...context } }),
};

/** As `useQuery`, for documents of the practitioner gateway alone. */
export const useGatewayQuery = <
  Data,
  Variables extends OperationVariables,
  Options extends useQuery.Options<Data, NoInfer<Variables>>,
>(
  document: GatewayDocument<Data, Variables>,
  options: Options,
) => useQuery(open(document), { ...options, context }) as useQuery.ResultForOptions<Data, Variables, Options>;
