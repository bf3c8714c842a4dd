import type { TypedDocumentNode } from '@apollo/client';
import { parse } from 'gql.tada';

/** Marks the app as signed in. The service has a mutation of the same name, so the schema can't give the type. */
const SetAuthenticated: TypedDocumentNode<{ login: boolean }, Record<string, never>> = parse(
  'mutation SetAuthenticated { login @client }',
);

export default SetAuthenticated;
