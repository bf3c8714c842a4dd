import { ApolloLink } from '@apollo/client';
import { OperationTypeNode } from 'graphql';
import { interval, merge, mergeMap, NEVER, Observable, race, take } from 'rxjs';

import { onReconnect } from '../onReconnect';

declare module '@apollo/client' {
  interface DefaultContext {
    /** The interval in milliseconds at which the query is sent again until there is a response. */
    resendIntervalMs?: number;
  }
}

const reconnections = new Observable<void>((observer) => onReconnect(() => observer.next()));

/**
 * Sends a pending query again after each reconnection and, with `resendIntervalMs`, at an interval. Uses the first
 * response. Earlier requests aren't cancelled, because they may only be slow.
 */
export const queryResendLink = new ApolloLink((operation, forward) => {
  if (operation.operationType !== OperationTypeNode.QUERY) return forward(operation);
  const { resendIntervalMs } = operation.getContext();
  const repetitions = merge(reconnections, resendIntervalMs ? interval(resendIntervalMs) : NEVER).pipe(
    mergeMap(() => forward(operation)),
    take(1),
  );
  return race(forward(operation), repetitions);
});
