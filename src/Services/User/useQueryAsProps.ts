import type { OperationVariables, TypedDocumentNode } from '@apollo/client';
import { useQuery } from '@apollo/client/react';

import { Errors } from '../Errors/errors';

type Options<Data, Variables extends OperationVariables, Added, LoadingProp> = useQuery.Options<
  Data,
  NoInfer<Variables>
> & {
  /** Maps the response to the component's props. Returns null if data is missing in the response. */
  pick: (data: Data) => Added | null | undefined;
  /** Name of the loading prop. Defaults to "loading". */
  loadingProp?: LoadingProp;
};

type ResultProps<Added, LoadingProp extends string> = Partial<Added & Record<LoadingProp, boolean> & { error: Errors }>;

/**
 * Runs a query and returns the result as props for a component. Returns no props while the query is skipped. Ignores
 * cached data while loading, so that a form never starts with outdated values.
 */
export const useQueryAsProps = <
  Data,
  Variables extends OperationVariables,
  Added extends object,
  const LoadingProp extends string = 'loading',
>(
  query: TypedDocumentNode<Data, Variables>,
  { pick, loadingProp, ...options }: Options<Data, Variables, Added, LoadingProp>,
): ResultProps<Added, LoadingProp> => {
  const { data, loading } = useQuery(query, options as useQuery.Options<Data, Variables>);
  if (options.skip) return {};
  const result = loading ? undefined : ((data && pick(data)) ?? { error: Errors.ServerError });
  return { ...result, [loadingProp ?? 'loading']: loading } as ResultProps<Added, LoadingProp>;
};
