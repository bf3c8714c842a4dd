import { type DocumentDecoration, initGraphQLTada } from 'gql.tada';
import type { DocumentNode } from 'graphql';

import type { introspection as gatewayIntrospection } from '../../generated/gateway';
import type { introspection } from '../../generated/main';

interface Scalars {
  DateTime: string;
  JSON: unknown;
  Time: string;
}

/** Writes a document for the main API and the device's own state. */
export const graphql = initGraphQLTada<{ introspection: introspection; scalars: Scalars }>();

const writeForGateway = initGraphQLTada<{ introspection: gatewayIntrospection; scalars: Scalars }>();

/**
 * Writes a document for the practitioner gateway. The client would send it to the main API, so to the compiler it is no
 * `DocumentNode`: only `useGatewayQuery` and `gateway` take it.
 */
export const gatewayGraphql: Pick<typeof writeForGateway, keyof typeof writeForGateway> &
  (<const Text extends string, const Fragments extends readonly DocumentDecoration[]>(
    text: Text,
    fragments?: Fragments,
  ) => Omit<
    // @ts-expect-error It has a second signature, for a cache of types that isn't used here.
    ReturnType<typeof writeForGateway<Text, Fragments>>,
    keyof DocumentNode
  >) = writeForGateway;
