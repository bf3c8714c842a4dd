import type { OperationVariables, TypedDocumentNode } from '@apollo/client';
import { useQuery } from '@apollo/client/react';

import { Errors } from '../Errors/errors';

type Options<Data, Variables extends OperationVariables, DataProps, LoadingPropName> = useQuery.Options<
  Data,
  NoInfer<Variables>
> & {
  /** Maps the response to the component's props. Returns null if data is missing in the response. */
  mapToProps: (data: Data) => DataProps | null | undefined;
  /** Name of the loading prop. Defaults to "loading". */
  loadingPropName?: LoadingPropName;
};

type ResultProps<DataProps, LoadingPropName extends string> = Partial<
  DataProps & Record<LoadingPropName, boolean> & { error: Errors }
>;

/**
 * Runs a query and returns the result as props for a component. Returns no props while the query is skipped. Ignores
 * cached data while loading, so that a form never starts with outdated values.
 */
export const useQueryResultAsProps = <
  Data,
  Variables extends OperationVariables,
  DataProps extends object,
  const LoadingPropName extends string = 'loading',
>(
  query: TypedDocumentNode<Data, Variables>,
  { mapToProps, loadingPropName, ...options }: Options<Data, Variables, DataProps, LoadingPropName>,
): ResultProps<DataProps, LoadingPropName> => {
  const { data, loading } = useQuery(query, options as useQuery.Options<Data, Variables>);
  if (options.skip) return {};
  const result = loading ? undefined : ((data && mapToProps(data)) ?? { error: Errors.ServerError });
  return { ...result, [loadingPropName ?? 'loading']: loading } as ResultProps<DataProps, LoadingPropName>;
};
