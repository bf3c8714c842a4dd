import { ApolloLink } from '@apollo/client';
import { print } from '@apollo/client/utilities';
import { OperationTypeNode } from 'graphql';
import { finalize, type Observable, shareReplay, tap } from 'rxjs';

/**
 * A new query shares the pending request of an equal query. After this time, the new query sends its own request,
 * because the pending one may be lost in a dead connection.
 */
const MAX_SHARED_REQUEST_AGE_MS = 2000;

declare module '@apollo/client' {
  interface DefaultContext {
    /** Sends the query even if an equal one is pending. The response to the pending one may contain old data. */
    skipDeduplication?: boolean;
    /**
     * Set this for mutations that don't change the data of any query, such as logging an event. After any other
     * mutation, a query is sent even if an equal one is pending, because the pending response may contain old data.
     */
    changesNothing?: boolean;
  }
}

interface Request {
  start: number;
  responses: Observable<ApolloLink.Result>;
}

const pendingRequests = new Map<string, Request>();

/**
 * Sends one request for equal queries, such as those of two screens that open together. After a mutation, new queries
 * don't share earlier requests, because their responses may contain old data.
 */
export const deduplicationLink = new ApolloLink((operation, forward) => {
  const { operationType, query, variables } = operation;
  if (operationType !== OperationTypeNode.QUERY) {
    const clearPending = () => operation.getContext().changesNothing || pendingRequests.clear();
    // Screens may refetch as soon as they get the mutation's result. `clearPending` runs before that, so that the
    // refetch sends a new request. A request from before the mutation may return old data.
    return forward(operation).pipe(tap({ next: clearPending, error: clearPending }));
  }
  const key = print(query) + JSON.stringify(variables);
  const pendingRequest = operation.getContext().skipDeduplication ? undefined : pendingRequests.get(key);
  if (pendingRequest && Date.now() < pendingRequest.start + MAX_SHARED_REQUEST_AGE_MS) return pendingRequest.responses;

  const removeRequest = () => {
    if (pendingRequests.get(key) === request) pendingRequests.delete(key);
  };
  const request: Request = {
    start: Date.now(),
    responses: forward(operation).pipe(finalize(removeRequest), shareReplay({ refCount: true, bufferSize: 1 })),
  };
  pendingRequests.set(key, request);
  return request.responses;
});
