import { useDataStates } from '@/Common/DataStates';

interface Part {
  loading: boolean;
  refetch: () => Promise<unknown>;
}

/**
 * The face of a part of a course that may need several answers. An answer with a gap gives no data, so what is missing
 * after loading has failed.
 */
export const useCourseStates = (data: object | undefined, parts: readonly Part[]) =>
  useDataStates(
    {
      data,
      loading: parts.some(({ loading }) => loading),
      refetch: () => Promise.all(parts.map(({ refetch }) => refetch())),
    },
    ({ loading, isOffline }) => {
      if (data) return 'content';
      if (isOffline) return 'offline';
      return loading ? 'placeholder' : 'error';
    },
  );
