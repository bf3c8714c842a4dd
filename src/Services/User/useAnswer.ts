import type { TypedDocumentNode, WatchQueryFetchPolicy } from '@apollo/client';
import { useQuery } from '@apollo/client/react';

import { Errors } from '../Errors/errors';

interface Request<Data, Variables, Added> {
  /** The client's default unless given. */
  fetchPolicy?: WatchQueryFetchPolicy;
  variables?: Variables;
  skip?: boolean;
  /** What the screen gets of the answer. Nothing when the answer isn't one. */
  pick: (data: Data) => Added | undefined;
}

type Answer<Added> =
  | { isLoading: true; added?: undefined; error?: undefined }
  | { isLoading: false; added: Added; error?: undefined }
  | { isLoading: false; added?: undefined; error: Errors };

/** Waits for the service even when the cache has an answer, so that a form never begins with old values. */
export const useAnswer = <Data, Variables extends Record<string, unknown>, Added>(
  query: TypedDocumentNode<Data, Variables>,
  { pick, ...options }: Request<Data, Variables, Added>,
): Answer<Added> => {
  const { data, loading } = useQuery<Data>(query, options);
  if (loading) return { isLoading: true };
  const added = data === undefined ? undefined : pick(data as Data);
  return added === undefined ? { isLoading: false, error: Errors.ServerError } : { isLoading: false, added };
};
