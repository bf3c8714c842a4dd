import { useDataStates } from '@/Common/DataStates';

interface QueryState {
  loading: boolean;
  refetch: () => Promise<unknown>;
}

/**
 * Combines the states of several queries for `DataStates`. Data that is missing after loading counts as an error,
 * because responses can be incomplete.
 */
export const useCombinedQueryStates = (data: object | undefined, queries: readonly QueryState[]) =>
  useDataStates(
    {
      data,
      loading: queries.some(({ loading }) => loading),
      refetch: () => Promise.all(queries.map(({ refetch }) => refetch())),
    },
    ({ loading, isOffline }) => {
      if (data) return 'content';
      if (isOffline) return 'offline';
      return loading ? 'placeholder' : 'error';
    },
  );
