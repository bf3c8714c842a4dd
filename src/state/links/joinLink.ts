import { ApolloLink } from '@apollo/client';
import { print } from '@apollo/client/utilities';
import { OperationTypeNode } from 'graphql';
import { finalize, type Observable, shareReplay, tap } from 'rxjs';

/** In milliseconds. What is silent for longer may have met a dead network. */
const MOMENT = 2000;

declare module '@apollo/client' {
  interface DefaultContext {
    /** Never joins an earlier one, which may be answered with what was true then. */
    isNew?: boolean;
    /** For a mutation after which each screen is as true as before. */
    changesNothing?: boolean;
  }
}

interface Request {
  since: number;
  answers: Observable<ApolloLink.Result>;
}

const underWay = new Map<string, Request>();

/**
 * Screens that open together ask for the same, and one request answers them. What was asked before a change may be
 * answered with what was true then, so nothing joins it any more.
 */
export const joinLink = new ApolloLink((operation, forward) => {
  const { operationType, query, variables } = operation;
  if (operationType !== OperationTypeNode.QUERY) {
    const forget = () => operation.getContext().changesNothing || underWay.clear();
    // Ahead of the screens, which ask anew as soon as they hear of it.
    return forward(operation).pipe(tap({ next: forget, error: forget }));
  }
  const key = print(query) + JSON.stringify(variables);
  const earlier = operation.getContext().isNew ? undefined : underWay.get(key);
  if (earlier && Date.now() < earlier.since + MOMENT) return earlier.answers;

  const end = () => {
    if (underWay.get(key) === request) underWay.delete(key);
  };
  const request: Request = {
    since: Date.now(),
    answers: forward(operation).pipe(finalize(end), shareReplay({ refCount: true, bufferSize: 1 })),
  };
  underWay.set(key, request);
  return request.answers;
});
