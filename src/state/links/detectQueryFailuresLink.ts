import { ApolloLink } from '@apollo/client';
import { OperationTypeNode } from 'graphql';
import { tap } from 'rxjs';

import { createListenerSet } from '@/platform/live';

const listeners = createListenerSet<void>();

export const onQueryFailure = listeners.add;

/**
 * Calls the `onQueryFailure` listeners after each query that failed completely or in part, unless the query allows the
 * missing fields.
 */
export const detectQueryFailuresLink = new ApolloLink((operation, forward) =>
  operation.operationType === OperationTypeNode.QUERY
    ? forward(operation).pipe(
        tap({ next: ({ errors }) => errors && listeners.notify(), error: () => listeners.notify() }),
      )
    : forward(operation),
);
