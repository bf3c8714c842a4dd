import { ApolloLink } from '@apollo/client';
import { interval, mergeMap, race, take } from 'rxjs';

declare module '@apollo/client' {
  interface DefaultContext {
    /** The interval in milliseconds at which the query is sent again until there is a response. */
    repeatEvery?: number;
  }
}

/**
 * Sends a query again and again until one of the requests has a response. Earlier requests aren't cancelled, because
 * they may only be slow.
 */
export const repeatedQueryLink = new ApolloLink((operation, forward) => {
  const { repeatEvery } = operation.getContext();
  const first = forward(operation);
  return repeatEvery
    ? race(
        first,
        interval(repeatEvery).pipe(
          mergeMap(() => forward(operation)),
          take(1),
        ),
      )
    : first;
});
