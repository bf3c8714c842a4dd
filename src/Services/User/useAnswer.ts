import type { OperationVariables, TypedDocumentNode } from '@apollo/client';
import { useQuery } from '@apollo/client/react';

import { Errors } from '../Errors/errors';

type Request<Data, Variables extends OperationVariables, Added, LoadingProp> = useQuery.Options<
  Data,
  NoInfer<Variables>
> & {
  /** What the screen gets of the answer. Nothing when the answer isn't one. */
  pick: (data: Data) => Added | null | undefined;
  /** "loading" unless given. */
  loadingProp?: LoadingProp;
};

type Answer<Added, LoadingProp extends string> = Partial<Added & Record<LoadingProp, boolean> & { error: Errors }>;

/**
 * What a wrapper gives its screen: no props while the query is skipped. Waits for the service even when the cache has an
 * answer, so that a form never begins with old values.
 */
export const useAnswer = <
  Data,
  Variables extends OperationVariables,
  Added extends object,
  const LoadingProp extends string = 'loading',
>(
  query: TypedDocumentNode<Data, Variables>,
  { pick, loadingProp, ...options }: Request<Data, Variables, Added, LoadingProp>,
): Answer<Added, LoadingProp> => {
  const { data, loading } = useQuery(query, options as useQuery.Options<Data, Variables>);
  if (options.skip) return {};
  const answer = loading ? undefined : ((data && pick(data)) ?? { error: Errors.ServerError });
  return { ...answer, [loadingProp ?? 'loading']: loading } as Answer<Added, LoadingProp>;
};
