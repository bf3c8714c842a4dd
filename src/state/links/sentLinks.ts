import { ApolloLink } from '@apollo/client';
import { tap } from 'rxjs';

const neverSent = new WeakSet<object>();

/** Right ahead of the transport. */
export const markAsSent = new ApolloLink((operation, forward) => {
  operation.setContext({ isSent: true });
  return forward(operation);
});

/** Ahead of all that can fail or run out of time before. */
export const noteUnsent = new ApolloLink((operation, forward) =>
  forward(operation).pipe(
    tap({
      error: (error: unknown) => {
        if (error instanceof Error && !operation.getContext().isSent) neverSent.add(error);
      },
    }),
  ),
);

/** Whether the service surely knows nothing of what failed with this. */
export const wasNeverSent = (error: unknown): boolean => error instanceof Error && neverSent.has(error);
